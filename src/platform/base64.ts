/** For what comes as bytes: most packages of the phone hand over Base64 themselves. */
export const toBase64 = (content: ArrayBuffer) => {
  const bytes = new Uint8Array(content)
  // A call takes only so many arguments.
  const part = 0x8000
  let text = ''
  for (let start = 0; start < bytes.length; start += part) {
    text += String.fromCharCode(...bytes.subarray(start, start + part))
  }
  return btoa(text)
}
