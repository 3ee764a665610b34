/*
 * Writes a one-page PDF encrypted with the standard password handler, revision 2. The password is
 * padded, turned into the owner entry and then into the user entry, and both go into the
 * encryption dictionary.
 */
import { createHash } from 'node:crypto'

const PADDING = Buffer.from('28bf4e5e4e758a4164004e56fffa01082e2e00b6d0683e802f0ca9fe6453697a', 'hex')
/**
 * The same permissions as `/P -4` below, as four bytes with the lowest first: 0xfffffffc is -4.
 * They are part of the key, so both places must change together.
 */
const ALL_ALLOWED = Buffer.from([0xfc, 0xff, 0xff, 0xff])
/**
 * Hashed into the key and written to the trailer, where a reader picks it up again; the two must
 * agree.
 */
const FILE_ID = Buffer.alloc(16, 7)

/**
 * The same call encrypts and decrypts. The state is built anew for each call, and `data` is left
 * unchanged.
 */
const rc4 = (key: Buffer, data: Buffer) => {
  const state = Array.from({ length: 256 }, (_, i) => i)
  const swap = (i: number, j: number) => ([state[i], state[j]] = [state[j], state[i]])
  // Shuffles the state by the key, starting over at the key's first byte when it runs out.
  for (let i = 0, j = 0; i < 256; i++) swap(i, (j = (j + state[i] + key[i % key.length]) % 256))
  let i = 0
  let j = 0
  const crypted = data.map((byte) => {
    i = (i + 1) % 256
    j = (j + state[i]) % 256
    swap(i, j)
    return byte ^ state[(state[i] + state[j]) % 256]
  })
  return Buffer.from(crypted)
}

/**
 * Five bytes are 40 bits, the key length that `/V 1` stands for.
 */
const md5 = (...parts: Buffer[]) => createHash('md5').update(Buffer.concat(parts)).digest().subarray(0, 5)

/** An empty page that opens only with a password. */
export const protectedPdf = (password: string) => {
  // Always 32 bytes: a password of 11 bytes gets 21 bytes of padding, and whatever exceeds 32
  // bytes is cut off.
  const padded = Buffer.concat([Buffer.from(password), PADDING]).subarray(0, 32)
  // One password serves as owner and user password. This entry must come first, because the user
  // key hashes it.
  const owner = rc4(md5(padded), padded)
  // A reader repeats this step with the password typed in and compares the result with `/U`.
  const user = rc4(md5(padded, owner, ALL_ALLOWED, FILE_ID), PADDING)
  const hex = (bytes: Buffer) => `<${bytes.toString('hex')}>`
  // The page has no strings or streams, so nothing else in the document needs encrypting.
  return Buffer.from(`%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]>>endobj
4 0 obj<</Filter/Standard/V 1/R 2/O${hex(owner)}/U${hex(user)}/P -4>>endobj
trailer<</Root 1 0 R/Size 5/Encrypt 4 0 R/ID[${hex(FILE_ID)}${hex(FILE_ID)}]>>
%%EOF`)
}
