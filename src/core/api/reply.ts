/**
 * The service sends its replies as Base64 of UTF-8 text, and may put the caller's token, in Base64 as well, somewhere
 * into that text. Throws when the body is anything else.
 */
export const decodeReply = (body: string, token: string | null): string => {
  const binary = atob(token ? body.replace(encodeBase64(token), () => '') : body)
  const bytes = new Uint8Array(binary.length)
  for (let i = 0; i < binary.length; i++) bytes[i] = binary.charCodeAt(i)
  return new TextDecoder().decode(bytes)
}

const encodeBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

const isPlainValue = (value: unknown) => value !== null && typeof value !== 'object'

/**
 * Parses what the service sends. A list of records may come with holes, which nobody who draws it expects. A list of
 * plain values keeps them: there a place may mean something.
 */
export const parseData = (text: string) =>
  JSON.parse(text, (_name, value) =>
    Array.isArray(value) && !value.some(isPlainValue) ? value.filter((entry) => entry !== null) : value,
  )
