import type { Context, Next } from 'hono'

import type { Feature } from './service'

/** Pages of the web portal, which the app shows inside its own screens. */
export const portal: Feature = ({ pages }) => {
  pages.get('/mobile-captcha', (c) => c.html(CAPTCHA))
  pages.get('/enterprise-login', (c) => c.html(page('Đăng nhập', '')))
  pages.get('/user-guide', (c) => c.html(GUIDE))
  pages.get('/registration-terms-information-sign', (c) => c.html(TERMS))
  pages.get('/sign-anonymous/*', insideApp(SIGNING))
  pages.get('/reset-password', insideApp(RESET))
}

/** An address of the portal opens the app; the app then shows the page itself in a frame. */
const insideApp = (html: string) => (c: Context, next: Next) => {
  const isApp = c.req.header('Referer')?.includes('/_sandbox/phone') || c.req.header('Sec-Fetch-Dest') === 'document'
  return isApp ? next() : c.html(html)
}

/** The frame cannot read where its page has gone, so each page says so. */
const page = (title: string, body: string) => `<!doctype html>
<html lang="vi">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; padding: 20px; font: 15px/1.5 Roboto, system-ui, sans-serif; color: #1f2937 }
  input { width: 100%; height: 44px; accent-color: #ee0033 }
  button { width: 100%; height: 48px; border: 0; border-radius: 12px; background: #ee0033; color: #fff; font: inherit }
  a { color: #ee0033 }
</style>
<script>parent.postMessage({ type: 'parvela:navigation', url: location.href }, '*')</script>
${body}
</html>`

/** Solved by pushing the handle to the right end; the address it then moves to carries the token. */
const CAPTCHA = page(
  'Xác thực',
  `<style>body { display: grid; align-content: center; min-height: 80vh; text-align: center }</style>
<p>Kéo thanh trượt sang phải để tiếp tục</p>
<input type="range" value="0" aria-label="Kéo sang phải">
<script>
  document.querySelector('input').oninput = event => {
    if (event.target.value === '100') location.href = '/enterprise-login?token=' + crypto.getRandomValues(new Uint32Array(1))[0]
  }
</script>`,
)

const SIGNING = page(
  'Xác thực hợp đồng',
  `<h2>Hợp đồng dịch vụ số 101</h2>
<p>Bạn được mời ký hợp đồng này mà không cần tài khoản.</p>
<button onclick="this.replaceWith('Bạn đã ký hợp đồng.')">Ký hợp đồng</button>
<p><a href="/enterprise-login">Đăng nhập bằng tài khoản</a></p>`,
)

const RESET = page(
  'Đặt lại mật khẩu',
  `<h2>Đặt lại mật khẩu</h2>
<p>Liên kết đặt lại mật khẩu đã được xác nhận.</p>
<p><a href="/enterprise-login">Về trang đăng nhập</a></p>`,
)

const GUIDE = page(
  'Hướng dẫn sử dụng',
  `<h2>Hướng dẫn sử dụng Parvela</h2>
<ol>
  <li>Đăng nhập bằng tên đăng nhập và mật khẩu mà đơn vị đã cấp.</li>
  <li>Chọn một hợp đồng trong danh sách chờ ký và đọc nội dung.</li>
  <li>Chọn cách ký, đặt chữ ký lên trang và xác nhận.</li>
</ol>`,
)

const TERMS = page(
  'Điều khoản sử dụng',
  `<h2>Điều khoản đăng ký phương thức ký</h2>
<ol>
  <li>Người dùng chỉ đăng ký chứng thư số và số điện thoại của chính mình hoặc của đơn vị mình.</li>
  <li>Chữ ký tạo bằng phương thức ký đã đăng ký có giá trị pháp lý như chữ ký tay.</li>
  <li>Khi mất thiết bị hoặc lộ mã PIN, người dùng khoá phương thức ký ngay trong ứng dụng.</li>
</ol>`,
)
