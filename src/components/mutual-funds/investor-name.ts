/** Letters of any script, and what may stand between them in a name. */
const pattern = /^\p{L}[\p{L}\p{M}\p{Join_C} .'’-]*$/u;

export const isInvestorName = (text: string): boolean => pattern.test(text.trim());
