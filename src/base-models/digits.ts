/** Each script's ten digits follow each other. */
function figureOf(digit: string): number {
  const code = digit.codePointAt(0)!;
  let zero = code;
  while (/\p{Nd}/u.test(String.fromCodePoint(zero - 1))) zero--;
  return (code - zero) % 10;
}

/** Keyboards write the digits of their language's script, ५०० or ٥٠٠, some with a point and a comma of their own. The bank knows 0 to 9. */
export const latinDigits = (text: string): string =>
  text
    .replace(/(?!\d)\p{Nd}/gu, (digit) => `${figureOf(digit)}`)
    .replaceAll("٫", ".")
    .replaceAll("٬", ",");
