const encoder = new TextEncoder();

/** The numbered objects of a PDF file. */
export class PdfFile {
  private readonly objects: BlobPart[][] = [];

  /** A number for an object that others name before it is written. */
  reserve(): number {
    return this.objects.push([]);
  }

  write(number: number, content: string): void {
    this.objects[number - 1] = [content];
  }

  add(content: string): number {
    const number = this.reserve();
    this.write(number, content);
    return number;
  }

  async addStream(data: Uint8Array<ArrayBuffer> | string, entries = ""): Promise<number> {
    const number = this.reserve();
    const packed = await new Response(new Blob([data]).stream().pipeThrough(new CompressionStream("deflate"))).arrayBuffer();
    this.objects[number - 1] = [`<< ${entries} /Filter /FlateDecode /Length ${packed.byteLength} >>\nstream\n`, packed, "\nendstream"];
    return number;
  }

  /** The whole file, with the table that says where each object begins. */
  close(root: number, info: number): Blob {
    const parts: BlobPart[] = ["%PDF-1.7\n"];
    let length = sizeOf(parts[0]!);
    const add = (part: BlobPart) => {
      parts.push(part);
      length += sizeOf(part);
    };
    const places = this.objects.map((object, at) => {
      const place = length;
      for (const part of [`${at + 1} 0 obj\n`, ...object, "\nendobj\n"]) add(part);
      return `${String(place).padStart(10, "0")} 00000 n \n`;
    });
    const table = length;
    const count = places.length + 1;
    add(`xref\n0 ${count}\n0000000000 65535 f \n${places.join("")}`);
    add(`trailer\n<< /Size ${count} /Root ${root} 0 R /Info ${info} 0 R >>\nstartxref\n${table}\n%%EOF\n`);
    return new Blob(parts, { type: "application/pdf" });
  }
}

const sizeOf = (part: BlobPart) => (typeof part === "string" ? encoder.encode(part).length : (part as ArrayBuffer).byteLength);

/** A text of any script, for what isn't drawn. */
export const unicode = (text: string): string =>
  `<feff${Array.from({ length: text.length }, (_, at) => text.charCodeAt(at).toString(16).padStart(4, "0")).join("")}>`;
