/** The phone has its reader of PDF files from the start. */
export const loadPdfReader = async () => undefined
