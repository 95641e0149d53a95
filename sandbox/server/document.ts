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
    if (typeof value !== "object") return [[column, String(value).replace(/^(\d{4}-\d\d-\d\d)T.*$/, "$1")]];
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

/** The rows below the names of their columns, where these have room side by side. */
function tableOf(rows: Row[]): string[] | undefined {
  const columns = columnsOf(rows).map((name) => {
    const texts = rows.map((row) => row[name] ?? "");
    const width = Math.max(name.length, ...texts.map((text) => text.length));
    return { name, fill: texts.every((text) => /^-?[\d.]+ [A-Z]{3}$/.test(text)) ? "padStart" : "padEnd", width } as const;
  });
  const line = (row: Row) => columns.map(({ name, fill, width }) => (row[name] ?? "")[fill](width)).join("  ");
  const head = line(Object.fromEntries(columns.map(({ name }) => [name, name])));
  return rows.length > 1 && head.length <= 165 ? [head, "-".repeat(head.length), ...rows.map(line)] : undefined;
}

/** A table needs letters of one width. */
const manners = {
  table: { font: "Courier", size: 7.5, leading: 11, width: 842, height: 595 },
  list: { font: "Helvetica", size: 10, leading: 14, width: 595, height: 842 },
};

/** A plain document: a heading, then a table or each row's values a line. */
export function pdf(heading: string, rows: Row[]): string {
  const table = tableOf(rows);
  const { font, size, leading, width, height } = manners[table ? "table" : "list"];
  const lines = table ?? rows.flatMap((row) => [...Object.entries(row).map(([name, value]) => `${name}: ${value}`), ""]);
  const linesPerPage = Math.floor((height - 120) / leading);
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / linesPerPage)) }, (_, page) => [
    page ? "" : heading,
    "",
    ...lines.slice(page * linesPerPage, (page + 1) * linesPerPage),
  ]);
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${4 + page * 2} 0 R`).join(" ")}] >>`,
    `<< /Type /Font /Subtype /Type1 /BaseFont /${font} /Encoding /WinAnsiEncoding >>`,
    ...pages.flatMap((page, index) => {
      const text = `BT /F1 ${size} Tf 40 ${height - 50} Td ${leading} TL\n${page.map((line) => `(${escaped(line)}) '`).join("\n")}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + index * 2} 0 R >>`,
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
  const index = offsets.map((offset) => `${String(offset).padStart(10, "0")} 00000 n \n`).join("");
  return `${content}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${index}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${content.length}\n%%EOF\n`;
}

/** The document's letters are one byte each; others than plain ones become a question mark. */
const escaped = (line: string) => line.replace(/[^\x20-\x7e]/g, "?").replace(/[\\()]/g, "\\$&");
