/** An answer that the browser saves under a name. */
export const file = (name: string, type: string, content: BodyInit): Response =>
  new Response(content, { headers: { "Content-Type": type, "Content-Disposition": `attachment; filename="${name}"` } });

/** What a read answers, as a document: the way that screens ask for with "media=" in the address. */
export function documentOf(answer: object, media: string, path: string): Response {
  const name = path.split("/").findLast((part) => /^[a-z]+$/i.test(part)) ?? "document";
  const rows = rowsOf(answer);
  if (media === "text/csv") return file(`${name}.csv`, "text/csv", csv(rows));
  return file(`${name}.pdf`, "application/pdf", pdf(words(name), rows));
}

type Row = Record<string, string>;

/** The first list of the answer, else the answer itself as one row. */
function rowsOf(answer: object): Row[] {
  const list = Array.isArray(answer) ? answer : Object.values(answer).find(Array.isArray);
  return ((list ?? [answer]) as object[]).map((record) => Object.fromEntries(flat(record)));
}

function flat(record: object): [string, string][] {
  return Object.entries(record).flatMap(([name, value]): [string, string][] => {
    const column = words(name);
    if (value === null || value === undefined || Array.isArray(value)) return [];
    if (typeof value !== "object") return [[column, String(value)]];
    if ("displayValue" in value) return [[column, value.displayValue]];
    if ("amount" in value && "currency" in value) return [[column, `${Number(value.amount).toFixed(2)} ${value.currency}`]];
    return flat(value);
  });
}

/** "valueDate" as "Value Date". */
const words = (name: string) => name.replace(/([a-z])([A-Z])/g, "$1 $2").replace(/(^| )[a-z]/g, (letter) => letter.toUpperCase());

const columnsOf = (rows: Row[]) => [...new Set(rows.flatMap((row) => Object.keys(row)))];

export function csv(rows: Row[]): string {
  const cell = (text = "") => (/[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text);
  const columns = columnsOf(rows);
  return [columns, ...rows.map((row) => columns.map((column) => row[column]))].map((line) => `${line.map(cell).join(",")}\r\n`).join("");
}

const linesPerPage = 50;

/** A plain document: a heading, then each row's values a line. */
export function pdf(heading: string, rows: Row[]): string {
  const lines = rows.flatMap((row) => [...Object.entries(row).map(([name, value]) => `${name}: ${value}`), ""]);
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / linesPerPage)) }, (_, page) => [
    page ? "" : heading,
    "",
    ...lines.slice(page * linesPerPage, (page + 1) * linesPerPage),
  ]);
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${4 + page * 2} 0 R`).join(" ")}] >>`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>",
    ...pages.flatMap((page, index) => {
      const text = `BT /F1 10 Tf 50 790 Td 14 TL\n${page.map((line) => `(${escaped(line)}) '`).join("\n")}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + index * 2} 0 R >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
  ];
  let content = "%PDF-1.4\n";
  const offsets = objects.map((object, index) => {
    const offset = content.length;
    content += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return offset;
  });
  const table = offsets.map((offset) => `${String(offset).padStart(10, "0")} 00000 n \n`).join("");
  return `${content}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${content.length}\n%%EOF\n`;
}

/** The document's letters are one byte each; others than plain ones become a question mark. */
const escaped = (line: string) => line.replace(/[^\x20-\x7e]/g, "?").replace(/[\\()]/g, "\\$&");
