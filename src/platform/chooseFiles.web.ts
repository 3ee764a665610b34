type FileInput = { accept: string; multiple?: boolean; capture?: 'environment' }

/** The browser's own file dialog; no files when the user cancels it. */
export const chooseFiles = ({ accept, multiple = false, capture }: FileInput) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = accept
    input.multiple = multiple
    if (capture) input.capture = capture
    input.onchange = () => resolve(Array.from(input.files ?? []))
    input.oncancel = () => resolve([])
    input.click()
  })
