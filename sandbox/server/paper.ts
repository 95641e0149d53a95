import { hasAspect } from "../data/tasks";
import { file } from "./document";
import { refuse } from "./refusal";
import { dimmed, edge, ink, sheet } from "./sheet";

type Fact = readonly [label: string, value: string | undefined];

/** A document that customers keep or give to others, e.g. a receipt or a statement. */
export interface Paper {
  title: string;
  /** The name of its file, without the extension. */
  name: string;
  /** The main facts, in large letters: e.g. an amount and who receives it. */
  main?: readonly [text: string, about: string];
  /** Facts without a value are left out. */
  facts: readonly (Fact | false)[];
  password?: string;
  table?: {
    /** Columns of amounts are aligned to the right. */
    columns: readonly { label: string; isAmount?: boolean }[];
    rows: readonly (readonly string[])[];
    /** Shown if there are no rows. */
    empty: string;
  };
}

const isGiven = (fact: Fact | false): fact is readonly [string, string] => !!(fact || [])[1];

export async function paper({ title, name, main, facts, table, password }: Paper): Promise<Response> {
  const fill: Parameters<typeof sheet>[1] = (pdf, from, lay) => {
    let at = from;
    if (main) {
      pdf
        .setFont("helvetica", "bold")
        .setFontSize(22)
        .setTextColor(ink)
        .text(main[0], edge, at + 4);
      pdf
        .setFont("helvetica", "normal")
        .setFontSize(12)
        .text(main[1], edge, at + 12);
      at += 20;
    }
    const end = lay({
      startY: at,
      body: facts.filter(isGiven).map((fact) => [...fact]),
      styles: { fontSize: 10, textColor: ink, cellPadding: { vertical: 1.6, horizontal: 0 } },
      columnStyles: { 0: { textColor: dimmed, cellWidth: 50 } },
    });
    if (table) {
      const { columns, rows, empty } = table;
      const ends = Object.fromEntries(columns.map(({ isAmount }, index) => [index, isAmount ? { halign: "right" as const } : {}]));
      lay({
        startY: end + 6,
        head: [columns.map(({ label, isAmount }) => ({ content: label, styles: { halign: isAmount ? "right" : "left" } }))],
        body: rows.length ? rows.map((row) => [...row]) : [[{ content: empty, colSpan: columns.length }]],
        styles: {
          fontSize: 9,
          textColor: ink,
          cellPadding: { vertical: 1.8, horizontal: 1.5 },
          lineColor: "#dee2e6",
          lineWidth: { bottom: 0.1 },
        },
        headStyles: { textColor: dimmed, fontStyle: "normal" },
        columnStyles: ends,
      });
    }
  };
  const content = await sheet(title, fill, "portrait", password);
  return file(`${name}.pdf`, "application/pdf", content);
}

/** Returns the receipt of a transaction. Refused if staff have switched receipts off for it. */
export function receipt(taskCode: string, given: Paper): Promise<Response> {
  if (!hasAspect(taskCode, "ereceipt")) refuse("PERN_PAY_0050", "The bank gives no receipts for this.");
  return paper(given);
}
