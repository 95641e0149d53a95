/*
 * Lays out texts, rows and tables on A4 pages and turns them into a PDF. The methods share `y`, a
 * height in points that sinks as lines are written; `makeRoom` compares it with the lower margin
 * and lets `turn` begin a new page when the space is used up. `put` places a single line, and
 * `linesOf` decides beforehand where lines break. `file` comes last, because page numbers can only
 * be written once all pages exist.
 */
import { bank } from "@/framework/constants/bank";
import type { DrawnText } from "./drawn-text";
import { PdfFile, unicode } from "./file";
import { accent, dimmed, type Lettering, measure, Page } from "./page";

type Align = "start" | "center" | "end";

export interface PdfColumn {
  label: string;
  /** Its share of the width, 1 if not given. */
  share?: number;
  /** Amounts end at one line. */
  figures?: boolean;
}

const a4 = [595, 842] as const;
const margin = 56;
const leading = 1.4;
const gap = 8;

/** A document that is written from top to bottom, on as many pages as it takes, with the bank's name on each. */
export class PdfDocument {
  private readonly size: readonly [width: number, height: number];
  private readonly width: number;
  private readonly rtl = document.documentElement.dir === "rtl";
  private readonly pages: Page[] = [];
  private page!: Page;
  /** Where the next line begins, counted from the page's lower edge. */
  private y = 0;

  /** A framed document is a certificate to keep: a single page, its letterhead in the middle. */
  constructor(private readonly options: { title: string; landscape?: boolean; framed?: boolean }) {
    this.size = options.landscape ? [a4[1], a4[0]] : a4;
    this.width = this.size[0] - 2 * margin;
    // The size and width must be set before this, as the first page's letterhead is placed by
    // them.
    this.turn();
  }

  text(text: string, { align = "start", ...lettering }: Partial<Lettering> & { align?: Align } = {}): void {
    const letters = { size: 10, ...lettering };
    // Room is made line by line, so a long text can go on over a page break, unlike a table row.
    for (const line of linesOf(text, this.width, letters)) {
      this.makeRoom(letters.size * leading);
      this.put(line, 0, this.width, align, letters);
    }
  }

  space(points: number): void {
    this.y -= points;
  }

  rule(): void {
    this.space(5);
    this.page.line(margin, this.y, this.width);
    this.space(5);
  }

  /** Labels with their values. */
  rows(rows: readonly (readonly [label: string, value: string])[]): void {
    for (const row of rows) this.row([{ share: 2 }, { share: 3 }], row, { size: 10 });
  }

  /** The columns' names come again on each page. */
  table(columns: readonly PdfColumn[], rows: readonly (readonly string[])[]): void {
    const labels = columns.map(({ label }) => label);
    const head = () => this.row(columns, labels, { size: 9, bold: true, colour: dimmed });
    head();
    // The head is passed along with the rows but not with itself, so a new page repeats it just
    // once.
    for (const row of rows) this.row(columns, row, { size: 10 }, head);
  }

  private row(columns: readonly Omit<PdfColumn, "label">[], texts: readonly string[], letters: Lettering, head?: () => void): void {
    const shares = columns.map(({ share = 1 }) => share);
    // The gaps are taken off before the width is shared out. For `rows` on an upright page, 483
    // points less a gap of 8 leave 475, so the shares 2 and 3 become columns of 190 and 285
    // points.
    const unit = (this.width - gap * (columns.length - 1)) / shares.reduce((sum, share) => sum + share);
    const cells = columns.map((_, at) => linesOf(texts[at] ?? "", unit * shares[at]!, letters));
    const height = Math.max(...cells.map((lines) => lines.length)) * letters.size * leading;
    // The height of the tallest cell is known before anything is drawn, so the cells of a row
    // start on the same page. `top` must be read after this, since a new page and its head both
    // move `y`.
    if (this.makeRoom(height)) head?.();

    const top = this.y;
    let start = 0;
    cells.forEach((lines, at) => {
      const width = unit * shares[at]!;
      // Writing a cell moves `y` down, so each cell goes back to the top of the row.
      this.y = top;
      for (const line of lines) this.put(line, start, width, columns[at]!.figures ? "end" : "start", letters);
      start += width + gap;
    });
    this.y = top - height;
    this.rule();
  }

  /** Begins a new page where this one is full. */
  private makeRoom(height: number): boolean {
    // A line that ends exactly at the margin still fits.
    if (this.y - height >= margin) return false;
    this.turn();
    return true;
  }

  private turn(): void {
    const { framed } = this.options;
    const [width, height] = this.size;
    this.page = new Page();
    this.pages.push(this.page);
    if (framed) this.page.frame(margin / 2, margin / 2, width - margin, height - margin);
    this.y = height - margin;
    this.put(bank.name, 0, this.width, framed ? "center" : "start", { size: 13, bold: true, colour: accent });
    if (!framed) this.rule();
    this.space(14);
  }

  /** Writes a line into a column that begins `start` points after the margin, and goes on below it. */
  private put(line: string, start: number, width: number, align: Align, letters: Lettering): void {
    const length = measure(line, letters);
    const before = start + { start: 0, center: (width - length) / 2, end: width - length }[align];
    const x = this.rtl ? this.width - before - length : before;
    // Letters stand on their baseline, which lies one font size below `y`. At size 10, the next
    // line then begins 14 points lower.
    this.page.text(line, margin + x, this.y - letters.size, letters);
    this.space(letters.size * leading);
  }

  async file(): Promise<Blob> {
    const file = new PdfFile();
    // The catalogue and each page name the page tree, but its list of pages is complete only at
    // the end, so its number is reserved first.
    const tree = file.reserve();
    const root = file.add(`<< /Type /Catalog /Pages ${tree} 0 R /Lang (${document.documentElement.lang}) >>`);
    const [regular, bold] = ["Helvetica", "Helvetica-Bold"].map((name) =>
      file.add(`<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`),
    );

    const pictures = new Map<DrawnText, number>();
    // `drawText` returns the same object for the same text and weight, so a picture used on
    // several pages is stored once.
    for (const picture of new Set(this.pages.flatMap((page) => [...page.pictures.keys()]))) {
      const { width, height, dots } = picture;
      const entries = `/Type /XObject /Subtype /Image /ImageMask true /Decode [1 0] /BitsPerComponent 1 /Width ${width} /Height ${height}`;
      pictures.set(picture, await file.addStream(dots, entries));
    }

    const kids: number[] = [];
    for (const [at, page] of this.pages.entries()) {
      // The number must be added before the page's pictures and content are read below, or it
      // would be missing from the file.
      if (this.pages.length > 1) page.text(`${at + 1} / ${this.pages.length}`, margin, margin / 2, { size: 8, colour: dimmed });
      const shown = [...page.pictures].map(([picture, name]) => `/${name} ${pictures.get(picture)} 0 R`).join(" ");
      const content = await file.addStream(page.content);
      kids.push(
        file.add(
          `<< /Type /Page /Parent ${tree} 0 R /MediaBox [0 0 ${this.size.join(" ")}] /Contents ${content} 0 R /Resources << /Font << /R ${regular} 0 R /B ${bold} 0 R >> /XObject << ${shown} >> >> >>`,
        ),
      );
    }
    file.write(tree, `<< /Type /Pages /Count ${kids.length} /Kids [${kids.map((kid) => `${kid} 0 R`).join(" ")}] >>`);
    return file.close(root, file.add(`<< /Title ${unicode(this.options.title)} /Author ${unicode(bank.name)} >>`));
  }
}

/** Breaks a text where its words no longer fit. */
function linesOf(text: string, width: number, letters: Lettering): string[] {
  return text.split("\n").flatMap((paragraph) => {
    const lines = [""];
    for (const word of paragraph.split(/[ \t]+/)) {
      const longer = `${lines.at(-1)} ${word}`.trimStart();
      // A word is never split: one that is wider than the column gets a line of its own. The check
      // for a line with text keeps such a word from leaving an empty line above it. An empty text
      // gives one empty line, so its cell still has a height.
      if (lines.at(-1) && measure(longer, letters) > width) lines.push(word);
      else lines[lines.length - 1] = longer;
    }
    return lines;
  });
}
