/*
 * Draws PNG pictures without an image library. `picture` and `codeOf` each pass a function that
 * gives the colour of a pixel, and `png` calls it row by row, compresses the result and wraps it
 * in chunks with their checksums.
 */
import { deflateSync } from "node:zlib";
import encodeQR from "qr";

/**
 * The lookup table for CRC-32, the checksum that PNG prescribes. It's computed once, when the
 * module loads, so that `checksum` needs one step per byte instead of eight.
 */
const table = Array.from({ length: 256 }, (_, index) => {
  let value = index;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  return value >>> 0;
});
/**
 * XOR gives signed numbers in JavaScript. The final `>>> 0` makes the sum unsigned, as
 * `writeUInt32BE` throws on negative values.
 */
const checksum = (bytes: Buffer) => (bytes.reduce((sum, byte) => table[(sum ^ byte) & 255]! ^ (sum >>> 8), 0xffffffff) ^ 0xffffffff) >>> 0;

function chunk(name: string, content: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), content]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  // The length counts the content alone, while the checksum also covers the name. `IEND` therefore
  // has length 0 but still a checksum over its four letters.
  length.writeUInt32BE(content.length);
  sum.writeUInt32BE(checksum(body));
  return Buffer.concat([length, body, sum]);
}

/** A square PNG picture with `size` pixels on each side. `pixel` returns the colour of each. */
function png(size: number, pixel: (x: number, y: number) => Buffer): Buffer {
  // Each row starts with a 0 byte, which tells the decoder that the row isn't filtered. `pixel`
  // has to return exactly three bytes: at size 60, a row takes 1 + 60 × 3 = 181 bytes.
  const rows = Array.from({ length: size }, (_, y) =>
    Buffer.concat([Buffer.of(0), ...Array.from({ length: size }, (_, x) => pixel(x, y))]),
  );
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  // Eight bits per channel and colour type 2, which is RGB without transparency or a palette. The
  // zeros stand for the standard compression and filter methods and no interlacing.
  header.set([8, 2, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from("89504e470d0a1a0a", "hex"),
    chunk("IHDR", header),
    chunk("IDAT", deflateSync(Buffer.concat(rows))),
    chunk("IEND", Buffer.alloc(0)),
  ]);
}

const white = Buffer.from("ffffff", "hex");
const black = Buffer.alloc(3);

/** The signs in sample pictures, as twelve rows of twelve dots. */
const signs = {
  disc: "....####.... ..########.. .##########. .##########. ############ ############ ############ ############ .##########. .##########. ..########.. ....####....",
  house:
    ".....##..... ....####.... ...######... ..########.. .##########. ############ .##########. .###....###. .###....###. .###....###. .###....###. ............",
  car: "............ ............ ...######... ..##.##.##.. .##..##..##. ############ ############ ############ .###....###. ..##....##.. ............ ............",
  vacation:
    ".........##. .........##. ............ ......#..... ......##.... ......###... ......####.. ......#####. ......#..... .##########. ..########.. ............",
  celebration:
    "...#..#..#.. ...#..#..#.. ............ ...#..#..#.. ..########.. ..########.. ............ .##########. .##########. .##########. ............ ############",
  gadget:
    "...######... ...#....#... ...#....#... ...#....#... ...#....#... ...#....#... ...#....#... ...#....#... ...######... ...##..##... ...######... ............",
  power:
    "......###... .....###.... ....###..... ...###...... ..########.. .....###.... ....###..... ...###...... ...##....... ..##........ ..#......... ............",
  umbrella:
    ".....##..... ...######... ..########.. .##########. ############ #..#.##.#..# .....##..... .....##..... .....##..... .....##..#.. .....####... ............",
  bill: "..########.. ..#......#.. ..#.####.#.. ..#......#.. ..#.####.#.. ..#......#.. ..#.####.#.. ..#......#.. ..#...##.#.. ..#......#.. ..########.. ............",
};

export type Sign = keyof typeof signs;

/** A sample picture with a white sign on a background of this colour, e.g. `2b6cb0`. */
export function picture(colour: string, sign: Sign = "disc"): Buffer {
  // Needs six hex digits without `#`. `Buffer.from` stops at the first character that isn't hex,
  // which would leave the rows too short.
  const ground = Buffer.from(colour, "hex");
  const rows = signs[sign].split(" ");
  // Each dot covers 3 × 3 pixels, so the sign fills 36 of the 60 pixels, with a margin of 12 on
  // each side. Pixel 12 falls on dot 0 and pixel 47 on dot 11. In the margin, the index is
  // negative or above 11, and the missing entry yields the background.
  return png(60, (x, y) => (rows[Math.floor((y - 12) / 3)]?.[Math.floor((x - 12) / 3)] === "#" ? white : ground));
}

/** A QR code with this text, as a PNG picture. */
export function codeOf(text: string): Buffer {
  // The scale turns each module of the code into 6 × 6 pixels. The code is square, so the number
  // of rows also serves as the width.
  const dots = encodeQR(text, "raw", { scale: 6 });
  return png(dots.length, (x, y) => (dots[y]![x] ? black : white));
}
