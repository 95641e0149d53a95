/** What an application is led to must be an address that nobody on the way can read. */
export const isSafeAddress = (text: string): boolean => {
  try {
    const { protocol, hostname } = new URL(text.trim());
    return protocol === "https:" && !!hostname && !/[\s*]/.test(text.trim());
  } catch {
    return false;
  }
};
