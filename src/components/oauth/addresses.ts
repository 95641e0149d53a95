/**
 * True for an HTTPS address without wildcards. Applications are only redirected to such addresses, because data sent to others could be
 * read on the way.
 */
export const isSafeAddress = (text: string): boolean => {
  try {
    const { protocol, hostname } = new URL(text.trim());
    return protocol === "https:" && !!hostname && !/[\s*]/.test(text.trim());
  } catch {
    return false;
  }
};
