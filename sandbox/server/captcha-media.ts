/** Each letter as seven rows of five dots. One number stands for a row. */
const dots: Record<string, number[]> = {
  A: [14, 17, 17, 31, 17, 17, 17],
  C: [14, 17, 16, 16, 16, 17, 14],
  E: [31, 16, 16, 30, 16, 16, 31],
  F: [31, 16, 16, 30, 16, 16, 16],
  H: [17, 17, 17, 31, 17, 17, 17],
  K: [17, 18, 20, 24, 20, 18, 17],
  L: [16, 16, 16, 16, 16, 16, 31],
  M: [17, 27, 21, 21, 17, 17, 17],
  N: [17, 25, 21, 19, 17, 17, 17],
  P: [30, 17, 17, 30, 16, 16, 16],
  R: [30, 17, 17, 30, 20, 18, 17],
  T: [31, 4, 4, 4, 4, 4, 4],
  U: [17, 17, 17, 17, 17, 17, 14],
  V: [17, 17, 17, 17, 17, 10, 4],
  X: [17, 17, 10, 4, 10, 17, 17],
  Y: [17, 17, 10, 4, 4, 4, 4],
  3: [30, 1, 1, 14, 1, 1, 30],
  4: [18, 18, 18, 31, 2, 2, 2],
  7: [31, 1, 2, 4, 4, 4, 4],
  9: [14, 17, 17, 15, 1, 1, 14],
};
const dot = 4;
const height = 11 * dot;

/** The text as a GIF, each letter at a height of its own. */
export function picture(text: string): Buffer {
  const width = (text.length * 7 + 2) * dot;
  const isDark = (x: number, y: number) => {
    // A letter takes seven columns, five with dots and two as a gap, after a margin of two. Pixel
    // x = 40 is column 8: the second letter, second dot.
    const column = Math.floor(x / dot) - 2;
    const letter = Math.floor(column / 7);
    // Shifts the letters down by 0, 2, 1, 0, … dots. Rows outside 0 to 6 and letters that `dots`
    // lacks count as 0 and stay light.
    const row = Math.floor(y / dot) - 1 - ((letter * 2) % 3);
    return column >= 0 && column % 7 < 5 && (((dots[text[letter] ?? ""]?.[row] ?? 0) >> (4 - (column % 7))) & 1) === 1;
  };
  const pixels = Array.from({ length: width * height }, (_, at) => Number(isDark(at % width, Math.floor(at / width))));
  // Colour 0 is white and colour 1 dark, as `isDark` has it. The height of 44 fits in one byte,
  // while the width needs two, the low one first.
  return Buffer.concat([
    Buffer.from("GIF89a"),
    Buffer.from([width & 255, width >> 8, height, 0, 0x80, 0, 0, 255, 255, 255, 30, 40, 70]),
    Buffer.from([0x2c, 0, 0, 0, 0, width & 255, width >> 8, height, 0, 0, 2]),
    ...blocks(codesOf(pixels)),
    Buffer.from([0, 0x3b]),
  ]);
}

/** Encodes the pixels as three-bit codes without compression. A reset code before every two pixels keeps the codes from growing longer. */
function codesOf(pixels: number[]): Buffer {
  const codes = pixels.flatMap((pixel, at) => (at % 2 ? [pixel] : [4, pixel]));
  // GIF fills bytes from the lowest bit, so codes are written in reverse and each byte is turned
  // round again. Codes 4, 0, 1 give 001 000 100, whose first eight bits reversed are 01000100, or
  // 68. Code 5 ends the data.
  const bits = [...codes, 5].map((code) => `${code & 1}${(code >> 1) & 1}${code >> 2}`).join("");
  return Buffer.from((bits.match(/.{1,8}/g) ?? []).map((byte) => Number.parseInt([...byte.padEnd(8, "0")].reverse().join(""), 2)));
}

const blocks = (data: Buffer): Buffer[] =>
  Array.from({ length: Math.ceil(data.length / 255) }, (_, at) => data.subarray(at * 255, at * 255 + 255)).flatMap((block) => [
    Buffer.from([block.length]),
    block,
  ]);

const morse: Record<string, string> = Object.fromEntries(
  "A.- C-.-. E. F..-. H.... K-.- L.-.. M-- N-. P.--. R.-. T- U..- V...- X-..- Y-.-- 3...-- 4....- 7--... 9----."
    .split(" ")
    .map((entry) => [entry[0], entry.slice(1)]),
);

/** The text as a sound: no voice, but the letters in Morse code. */
export function sound(text: string): Buffer {
  const rate = 8000;
  const unit = rate / 12;
  // 1 is a unit of tone, 0 one of silence. A sign ends in one 0 and `00` joins letters, so three
  // units part them: "AE" becomes 1011100010.
  const marks = [...text].map((letter) => [...(morse[letter] ?? "")].map((sign) => (sign === "-" ? "1110" : "10")).join("")).join("00");
  const samples = Buffer.from(
    Array.from({ length: Math.floor(marks.length * unit) }, (_, at) =>
      marks[Math.floor(at / unit)] === "1" ? 128 + Math.round(60 * Math.sin((at / rate) * 2 * Math.PI * 600)) : 128,
    ),
  );
  // The size at offset 4 doesn't count the first eight bytes, hence 36 instead of 44. With one
  // channel and one byte per sample, the byte rate equals the sample rate.
  const header = Buffer.alloc(44);
  header.write("RIFF", 0);
  header.writeUInt32LE(36 + samples.length, 4);
  header.write("WAVEfmt ", 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(rate, 24);
  header.writeUInt32LE(rate, 28);
  header.writeUInt16LE(1, 32);
  header.writeUInt16LE(8, 34);
  header.write("data", 36);
  header.writeUInt32LE(samples.length, 40);
  return Buffer.concat([header, samples]);
}
