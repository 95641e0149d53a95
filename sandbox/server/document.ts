import { accent, dayWritten, ink, sheet } from "./sheet";

/** A header can only contain ASCII characters. Names with others, or with a quotation mark, are percent-encoded. */
const named = (name: string) => (/^[ !#-~]*$/.test(name) ? `filename="${name}"` : `filename*=UTF-8''${encodeURIComponent(name)}`);

/** A response that the browser saves as a file with this name. */
export const file = (name: string, type: string, content: BodyInit): Response =>
  new Response(content, { headers: { "Content-Type": type, "Content-Disposition": `attachment; ${named(name)}` } });

interface Settings {
  /** Replaces the name that comes from the address. */
  title?: string;
  /** Needed to open the PDF. */
  password?: string;
}

/** Turns a response into a document. Screens request it with `media=` in the address. */
export async function documentOf(answer: object, media: string, path: string, { title, password }: Settings = {}): Promise<Response> {
  const name = title ?? path.split("/").findLast((part) => /^[a-z]+$/i.test(part)) ?? "document";
  const rows = rowsOf(answer);
  if (media === "text/csv") return file(`${name}.csv`, "text/csv", csv(rows));
  return file(`${name}.pdf`, "application/pdf", await pdf(title ?? words(name), rows, password));
}

type Row = Record<string, string>;

/** The first list in the response, or else the response itself as a single row. */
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
    if ("amount" in value && "currency" in value && typeof value.amount !== "object")
      return [[column, `${Number(value.amount).toFixed(2)} ${value.currency}`]];
    return flat(value);
  });
}

/** Writes a member's name in words, e.g. `valueDate` as "Value Date". */
const words = (name: string) => name.replace(/([a-z])([A-Z])/g, "$1 $2").replace(/(^| )[a-z]/g, (letter) => letter.toUpperCase());

const columnsOf = (rows: Row[]) => [...new Set(rows.flatMap((row) => Object.keys(row)))];

/** Spreadsheets run text that begins like a formula, and others may have written it, e.g. a payer's remark or the name of a file. */
const harmless = (text: string) => (/^([=@\t\r]|[+-](?![\d\s.,]*$))/.test(text) ? `'${text}` : text);

export function csv(rows: Row[]): string {
  const cell = (text = "") => (/[",\r\n]/.test(text) ? `"${harmless(text).replaceAll('"', '""')}"` : harmless(text));
  const columns = columnsOf(rows);
  return [columns, ...rows.map((row) => columns.map((column) => row[column]))].map((line) => `${line.map(cell).join(",")}\r\n`).join("");
}

const readable = (text = "") => (/^\d{4}-\d\d-\d\d$/.test(text) ? dayWritten(text) : text);

/** A heading and a table of the rows. A single row is listed as names and values. */
function pdf(heading: string, rows: Row[], password?: string): Promise<ArrayBuffer> {
  const columns = columnsOf(rows);
  const isTable = rows.length > 1;
  return sheet(
    heading,
    (_, startY, lay) =>
      lay({
        startY,
        theme: "striped",
        styles: { fontSize: 8, textColor: ink },
        headStyles: { fillColor: accent, textColor: "#fff" },
        horizontalPageBreak: true,
        ...(isTable
          ? { head: [columns], body: rows.map((row) => columns.map((column) => readable(row[column]))) }
          : { body: rows.flatMap((row) => Object.entries(row).map(([name, value]) => [name, readable(value)])) }),
      }),
    isTable && columns.length > 5 ? "landscape" : "portrait",
    password,
  );
}
