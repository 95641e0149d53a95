/** The characters that the built-in fonts of every PDF reader have, by their codes. */
const codes = new Map(
  [...new TextDecoder("windows-1252").decode(Uint8Array.from({ length: 224 }, (_, at) => at + 32))].map((character, at) => [
    character,
    at + 32,
  ]),
);
codes.delete("\u007f");

export const isWritable = (text: string): boolean => [...text].every((character) => codes.has(character));

/** A text as a PDF string, in the fonts' own codes. */
export const encoded = (text: string): string =>
  `<${[...text].map((character) => (codes.get(character) ?? 63).toString(16).padStart(2, "0")).join("")}>`;

/** Widths of the characters from the space on, in thousandths of the font's size. */
const regular = [
  278, 278, 355, 556, 556, 889, 667, 191, 333, 333, 389, 584, 278, 333, 278, 278, 556, 556, 556, 556, 556, 556, 556, 556, 556, 556, 278,
  278, 584, 584, 584, 556, 1015, 667, 667, 722, 722, 667, 611, 778, 722, 278, 500, 667, 556, 833, 722, 778, 667, 778, 722, 667, 611, 722,
  667, 944, 667, 667, 611, 278, 278, 278, 469, 556, 333, 556, 556, 500, 556, 556, 278, 556, 556, 222, 222, 500, 222, 833, 556, 556, 556,
  556, 333, 500, 278, 556, 500, 722, 500, 500, 500, 334, 260, 334, 584,
];
const bold = [
  278, 333, 474, 556, 556, 889, 722, 238, 333, 333, 389, 584, 278, 333, 278, 278, 556, 556, 556, 556, 556, 556, 556, 556, 556, 556, 333,
  333, 584, 584, 584, 611, 975, 722, 722, 722, 722, 667, 611, 778, 722, 278, 556, 722, 611, 833, 722, 778, 667, 778, 722, 667, 611, 722,
  667, 944, 667, 667, 611, 333, 278, 333, 584, 556, 333, 556, 611, 556, 611, 556, 333, 611, 611, 278, 278, 556, 278, 889, 611, 611, 611,
  611, 389, 556, 333, 611, 556, 778, 556, 556, 500, 389, 280, 389, 584,
];
const others: Record<string, number> = {
  "—": 1000,
  "…": 1000,
  "©": 737,
  "®": 737,
  "™": 1000,
  "•": 350,
  "‘": 222,
  "’": 222,
  "°": 400,
  "\u00a0": 278,
};
const usual = 556;

/** An accent doesn't change the width of its letter. */
const widthOfCharacter = (character: string, widths: number[]) =>
  others[character] ?? widths[character.normalize("NFD").charCodeAt(0) - 32] ?? usual;

/** The width of a text in sizes of its font. */
export const widthOf = (text: string, isBold: boolean): number =>
  [...text].reduce((sum, character) => sum + widthOfCharacter(character, isBold ? bold : regular), 0) / 1000;
