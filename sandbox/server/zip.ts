import { inflateRawSync } from "node:zlib";

/** The content of a file in a zip archive. Undefined if there is none with this name. */
export function fileIn(zip: ArrayBuffer, name: string): Buffer | undefined {
  const bytes = Buffer.from(zip);
  // The list of files at the end of the archive says for each how it's compressed, its size, and where it begins.
  for (let at = bytes.indexOf("PK\u0001\u0002"); at >= 0; at = bytes.indexOf("PK\u0001\u0002", at + 4)) {
    const [method, size, nameLength, start] = [
      bytes.readUInt16LE(at + 10),
      bytes.readUInt32LE(at + 20),
      bytes.readUInt16LE(at + 28),
      bytes.readUInt32LE(at + 42),
    ];
    if (bytes.toString("utf8", at + 46, at + 46 + nameLength) !== name) continue;
    const from = start + 30 + bytes.readUInt16LE(start + 26) + bytes.readUInt16LE(start + 28);
    const packed = bytes.subarray(from, from + size);
    return method === 8 ? inflateRawSync(packed) : packed;
  }
  return undefined;
}
