/** Letters of any script with what joins them. */
const pattern = /^\p{L}[\p{L}\p{M}\p{Join_C} .'’-]*$/u;

export const isInvestorName = (text: string): boolean => pattern.test(text.trim());
