/** One record of a file: its values by column name, and the number of the line on which it begins. */
export interface Row {
  line: number;
  fields: Record<string, string>;
}

export const rowsIn = (content: string, format: "CSV" | "XML"): Row[] => (format === "CSV" ? csvRows(content) : xmlRows(content));

/**
 * Reads comma-separated values. The first line has the names of the columns. Values in quotation marks may contain commas, quotes and line
 * breaks.
 */
function csvRows(content: string): Row[] {
  const [head, ...rest] = linesOf(content.replace(/^\uFEFF/, ""));
  const names = head?.cells.map((name) => name.trim()) ?? [];
  return rest.map(({ line, cells }) => ({ line, fields: Object.fromEntries(names.map((name, at) => [name, (cells[at] ?? "").trim()])) }));
}

function linesOf(content: string): { line: number; cells: string[] }[] {
  const lines: { line: number; cells: string[] }[] = [];
  let cells: string[] = [];
  let line = 1;
  let begins = 1;
  for (const [whole, quoted, plain, end] of content.matchAll(/(?:"((?:[^"]|"")*)"|([^",\r\n]*))(,|\r?\n|$)/g)) {
    cells.push(quoted?.replaceAll('""', '"') ?? plain ?? "");
    line += whole.split("\n").length - 1;
    if (end === ",") continue;
    if (cells.some(Boolean)) lines.push({ line: begins, cells });
    cells = [];
    begins = line;
  }
  return lines;
}

const entities: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'" };

/** Reads elements named `record`, which contain one element per column. */
function xmlRows(content: string): Row[] {
  let line = 1;
  let read = 0;
  return [...content.matchAll(/<record>([\s\S]*?)<\/record>/g)].map(({ 1: inner = "", index }) => {
    line += content.slice(read, index).split("\n").length - 1;
    read = index;
    const fields = [...inner.matchAll(/<(\w+)>([^<]*)<\/\1>/g)].map(([, name, text]) => [
      name,
      text!.trim().replace(/&(\w+);/g, (whole, entity) => entities[entity] ?? whole),
    ]);
    return { line, fields: Object.fromEntries(fields) };
  });
}

/** Returns the text of a file with these records. */
export function fileWith(rows: Record<string, string>[], format: "CSV" | "XML"): string {
  const names = [...new Set(rows.flatMap(Object.keys))];
  const cell = (text = "") => (/[",\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text);
  if (format === "CSV")
    return [names, ...rows.map((row) => names.map((name) => row[name]))].map((cells) => `${cells.map(cell).join(",")}\n`).join("");
  const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => ({ "&": "&amp;", "<": "&lt;", ">": "&gt;" })[sign]!);
  const records = rows.map((row) => {
    const columns = Object.entries(row).map(([name, text]) => `    <${name}>${escaped(text)}</${name}>\n`);
    return `  <record>\n${columns.join("")}  </record>\n`;
  });
  return `<?xml version="1.0" encoding="UTF-8"?>\n<records>\n${records.join("")}</records>\n`;
}
