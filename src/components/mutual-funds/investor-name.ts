/** Letters of any script with what joins them. */
const pattern = /^\p{L}[\p{L}\p{M} .'’-]*$/u;

export const isInvestorName = (text: string): boolean => pattern.test(text.trim());
