/*
 * Writes a statement that needs several pages and reads the finished bytes back. `read` follows
 * the table at the end to the objects and inflates the compressed streams, so the test can compare
 * the texts in them with what it put in.
 */
import { expect, test } from "vitest";
import { PdfDocument } from "./pdf-document";

/** What a reader does: goes to the table at the end, and to each object from there. */
async function read(file: Blob) {
  const bytes = new Uint8Array(await file.arrayBuffer());
  // Each byte becomes one character, so an offset in the string is also an offset in the bytes,
  // even within compressed data.
  const text = new TextDecoder("latin1").decode(bytes);
  const table = Number(/startxref\n(\d+)/.exec(text)![1]);
  // The free entry 0 ends in `f` and doesn't match, so the first place belongs to object 1.
  const places = [...text.slice(table).matchAll(/(\d{10}) 00000 n/g)].map(([, place]) => Number(place));
  const starts = places.map((place) => text.slice(place, place + 12));
  const pages = await Promise.all(
    [...text.matchAll(/\/Filter \/FlateDecode \/Length (\d+) >>\nstream\n/g)].map(async ({ 0: head, 1: length, index }) => {
      const packed = bytes.slice(index + head.length, index + head.length + Number(length));
      const content = await new Response(new Blob([packed]).stream().pipeThrough(new DecompressionStream("deflate"))).text();
      return [...content.matchAll(/<([0-9a-f]+)> Tj/g)].map(([, hex]) =>
        Buffer.from(hex!, "hex").toString("latin1").replace("\x80", "€").replace("\x96", "–"),
      );
    }),
  );
  return { starts, pages };
}

test("a document is written over as many pages as it takes, with the columns' names on each", async () => {
  const pdf = new PdfDocument({ title: "Statement" });
  pdf.text("A long sentence that is broken where the words no longer fit – née Müller. ".repeat(3));
  pdf.rows([["Account", "xxxx0412"]]);
  pdf.table(
    [{ label: "Date" }, { label: "Amount", figures: true }],
    Array.from({ length: 60 }, (_, at) => [`Day ${at + 1}`, `€ ${at}.00`]),
  );
  const { starts, pages } = await read(await pdf.file());
  expect(starts.every((start, at) => start.startsWith(`${at + 1} 0 obj`))).toBe(true);
  expect(pages.length).toBeGreaterThan(1);
  for (const page of pages) expect(page).toEqual(expect.arrayContaining(["Brimora Bank", "Date", "Amount"]));
  const written = pages.flat();
  expect(written).toEqual(expect.arrayContaining(["Account", "xxxx0412", "Day 1", "Day 60", "€ 59.00"]));
  expect(written.filter((line) => line.includes("long sentence")).length).toBeGreaterThan(1);
  // Joining with a space restores the one lost at a line break, so a name split over two lines
  // still counts.
  expect(written.join(" ").match(/née Müller/g)).toHaveLength(3);
});
