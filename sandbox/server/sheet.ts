import type { jsPDF } from "jspdf";
import type { UserOptions } from "jspdf-autotable";
import type { Amount } from "@/base-models/values";
// biome-ignore lint/style/noRestrictedImports: the bank's own name
import { bank } from "@/resources/bank";
import { now } from "./clock";

/** Writes an amount with the currency's code, since the documents' font may lack its symbol. */
export const written = ({ amount, currency }: Amount): string =>
  `${currency} ${amount.toLocaleString(currency === "INR" ? "en-IN" : "en", { minimumFractionDigits: 2 })}`;

/** Writes a date in words, e.g. `2026-12-21T…` as "21 Dec 2026". */
export function dayWritten(date: string): string {
  const [year, month, day] = date.slice(0, 10).split("-");
  return `${day} ${["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"][Number(month) - 1]} ${year}`;
}

export const accent = "#176f5d";
export const ink = "#222629";
export const dimmed = "#5f676d";
export const edge = 18;

type Pdf = jsPDF & { lastAutoTable?: { finalY: number } };

/**
 * Creates a PDF with the bank's name, a title and page numbers. `fill` receives the position where its content can begin, and a function
 * that adds tables.
 */
export async function sheet(
  title: string,
  fill: (pdf: Pdf, from: number, table: (options: UserOptions) => number) => void,
  orientation: "portrait" | "landscape" = "portrait",
  /** Needed to open the document. */
  password = "",
): Promise<ArrayBuffer> {
  const { jsPDF } = await import("jspdf");
  const { autoTable } = await import("jspdf-autotable");
  const pdf: Pdf = new jsPDF({ orientation, encryption: password ? { userPassword: password, ownerPassword: password } : undefined });
  const [width, height] = [pdf.internal.pageSize.getWidth(), pdf.internal.pageSize.getHeight()];
  pdf.setProperties({ title, author: bank.name });
  pdf.setFont("helvetica", "bold").setFontSize(16).setTextColor(accent).text(bank.name, edge, 20);
  pdf
    .setFontSize(12)
    .setTextColor(ink)
    .text(title, width - edge, 20, { align: "right" });
  pdf.setDrawColor(accent).line(edge, 25, width - edge, 25);
  fill(pdf, 36, (options) => {
    autoTable(pdf, { theme: "plain", margin: { left: edge, right: edge, top: 20, bottom: 22 }, ...options });
    return pdf.lastAutoTable!.finalY;
  });
  const pages = pdf.getNumberOfPages();
  for (let page = 1; page <= pages; page++) {
    pdf.setPage(page).setFont("helvetica", "normal").setFontSize(8).setTextColor(dimmed);
    pdf.text(`Made on ${dayWritten(now().toISOString())}. It needs no signature. Questions? ${bank.helpDesk}`, edge, height - 12);
    pdf.text(`${page} / ${pages}`, width - edge, height - 12, { align: "right" });
  }
  return pdf.output("arraybuffer");
}
