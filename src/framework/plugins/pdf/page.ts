import { above, below, type DrawnText, dotsPerSize, drawText } from "./drawn-text";
import { unicode } from "./file";
import { encoded, isWritable, widthOf } from "./font";

export interface Lettering {
  size: number;
  bold?: boolean;
  /** Red, green and blue, each from 0 to 1. */
  colour?: string;
}

interface Piece {
  text: string;
  width: number;
  picture: DrawnText | null;
}

/** Letters of other scripts join and change places, so their whole line is drawn; other signs stand alone. */
const joins = /[\p{L}\p{M}]/u;
const wordsAndSigns = (text: string) => text.match(/[\x20-\x7e\xa0-\xff]+|[^\x20-\x7e\xa0-\xff]+/g) ?? [];

function piecesOf(text: string, { size, bold = false }: Lettering): Piece[] {
  const whole = isWritable(text) || [...text].some((character) => !isWritable(character) && joins.test(character));
  return (whole ? [text] : wordsAndSigns(text)).map((piece) => {
    const picture = isWritable(piece) ? null : drawText(piece, bold);
    return { text: piece, picture, width: size * (picture ? picture.width / dotsPerSize : widthOf(piece, bold)) };
  });
}

/** The width of a text in points. */
export const measure = (text: string, lettering: Lettering): number => piecesOf(text, lettering).reduce((sum, { width }) => sum + width, 0);

/** What is drawn on one page. Places are in points from its lower left corner. */
export class Page {
  private readonly drawing: string[] = [];
  /** The pictures that the page shows, by their names in it. */
  readonly pictures = new Map<DrawnText, string>();

  text(text: string, x: number, y: number, lettering: Lettering): void {
    const { size, bold, colour = ink } = lettering;
    let left = x;
    for (const piece of piecesOf(text, lettering)) {
      const { picture, width } = piece;
      if (picture) {
        const height = (above + below) * size;
        // The words go along, to be found, copied and read aloud.
        this.drawing.push(
          `/Span << /ActualText ${unicode(piece.text)} >> BDC q ${colour} rg ${width} 0 0 ${height} ${left} ${y - below * size} cm /${this.nameOf(picture)} Do Q EMC`,
        );
      } else {
        this.drawing.push(`BT ${colour} rg /${bold ? "B" : "R"} ${size} Tf ${left} ${y} Td ${encoded(piece.text)} Tj ET`);
      }
      left += width;
    }
  }

  line(x: number, y: number, width: number): void {
    this.drawing.push(`${hairline} RG 0.5 w ${x} ${y} m ${x + width} ${y} l S`);
  }

  frame(x: number, y: number, width: number, height: number): void {
    this.drawing.push(`${accent} RG 1.5 w ${x} ${y} ${width} ${height} re S`);
  }

  get content(): string {
    return this.drawing.join("\n");
  }

  private nameOf(picture: DrawnText): string {
    const name = this.pictures.get(picture) ?? `P${this.pictures.size}`;
    this.pictures.set(picture, name);
    return name;
  }
}

export const ink = "0.13 0.15 0.16";
export const dimmed = "0.4 0.43 0.46";
export const accent = "0.09 0.44 0.37";
const hairline = "0.85 0.87 0.88";
