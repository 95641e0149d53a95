/** A text as a picture of black and clear dots. */
export interface DrawnText {
  width: number;
  height: number;
  dots: Uint8Array<ArrayBuffer>;
}

/** Dots for one size of the font. */
export const dotsPerSize = 96;
/** Room above and below the line that the letters stand on, in sizes of the font. */
export const above = 1.2;
export const below = 0.5;

const drawn = new Map<string, DrawnText | null>();

/** What the built-in fonts lack, such as other scripts and some currency signs, the browser draws in its own fonts. */
export function drawText(text: string, bold: boolean): DrawnText | null {
  const key = `${bold} ${text}`;
  let picture = drawn.get(key);
  if (picture === undefined) {
    picture = draw(text, bold);
    drawn.set(key, picture);
  }
  return picture;
}

function draw(text: string, bold: boolean): DrawnText | null {
  const context = document.createElement("canvas").getContext("2d", { willReadFrequently: true });
  if (!context) return null;
  const font = `${bold ? 600 : 400} ${dotsPerSize}px Arial, sans-serif`;
  context.font = font;
  const width = Math.max(1, Math.ceil(context.measureText(text).width));
  const height = Math.ceil((above + below) * dotsPerSize);
  Object.assign(context.canvas, { width, height });
  context.font = font; // a new size clears the canvas and its settings
  context.fillText(text, 0, above * dotsPerSize);
  const { data } = context.getImageData(0, 0, width, height);
  const rowLength = Math.ceil(width / 8);
  const dots = new Uint8Array(rowLength * height);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) if (data[(y * width + x) * 4 + 3]! > 127) dots[y * rowLength + (x >> 3)]! |= 128 >> (x & 7);
  return { width, height, dots };
}
