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
