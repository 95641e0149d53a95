/**
 * Checks the format and the check digits of an IBAN. With its first four characters moved to the end, and its letters as numbers (A is 10),
 * the remainder of a division by 97 has to be 1.
 */
export const isIban = (text: string): boolean =>
  /^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(text) &&
  [...(text.slice(4) + text.slice(0, 4))].reduce((rest, sign) => Number(`${rest}${Number.parseInt(sign, 36)}`) % 97, 0) === 1;
