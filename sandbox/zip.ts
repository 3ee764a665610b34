/*
 * Builds zip files in memory, and on top of them a small Word document. Each entry is described
 * twice: in a local header right before its data, and in a directory record that points back to
 * that header by its offset. The directory follows all the bodies, and an end record that locates
 * it closes the file.
 */
import { crc32 } from 'node:zlib'

/** A zip file with its entries stored as they are. */
export const zip = (entries: Record<string, Uint8Array | string>) => {
  const bodies: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0
  for (const [name, content] of Object.entries(entries)) {
    const data = Buffer.from(content as string)
    const path = Buffer.from(name)
    // The 26 bytes that both headers share. What isn't written stays zero, which for the method
    // means no compression, so the two sizes are the same.
    const common = Buffer.alloc(26)
    common.writeUInt16LE(20, 0)
    // Names are UTF-8.
    common.writeUInt16LE(0x800, 2)
    common.writeUInt32LE(crc32(data), 10)
    common.writeUInt32LE(data.length, 14)
    common.writeUInt32LE(data.length, 18)
    common.writeUInt16LE(path.length, 22)
    const local = Buffer.concat([Buffer.from('PK\x03\x04'), common, path, data])
    const rest = Buffer.alloc(14)
    // Where this entry's local header begins, so offset may grow only afterwards: with a name of 1
    // byte and data of 3, the next entry begins 4 + 26 + 1 + 3 = 34 bytes further on.
    rest.writeUInt32LE(offset, 10)
    directory.push(Buffer.concat([Buffer.from('PK\x01\x02\x14\x00'), common, rest, path]))
    bodies.push(local)
    offset += local.length
  }
  const end = Buffer.alloc(18)
  end.writeUInt16LE(directory.length, 4)
  end.writeUInt16LE(directory.length, 6)
  end.writeUInt32LE(Buffer.concat(directory).length, 8)
  // By now offset is the length of all bodies together, which is where the directory begins.
  end.writeUInt32LE(offset, 12)
  return Buffer.concat([...bodies, ...directory, Buffer.from('PK\x05\x06'), end])
}

const WORD = 'http://schemas.openxmlformats.org'

/** A text document, as Word opens it. */
export const docx = (text: string) =>
  zip({
    '[Content_Types].xml':
      `<Types xmlns="${WORD}/package/2006/content-types">` +
      '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>' +
      '<Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>',
    '_rels/.rels':
      `<Relationships xmlns="${WORD}/package/2006/relationships">` +
      `<Relationship Id="r1" Type="${WORD}/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>`,
    'word/document.xml': `<w:document xmlns:w="${WORD}/wordprocessingml/2006/main"><w:body><w:p><w:r><w:t>${text}</w:t></w:r></w:p></w:body></w:document>`,
  })
