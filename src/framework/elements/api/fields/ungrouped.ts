/** Removes the spaces between the groups of a number, and the +91 that contacts have before it. Any other text stays as it is. */
export const ungrouped = (text: string): string => (/^(\+91)?[\d\s]+$/.test(text) ? text.replace(/^\+91|\s/g, "") : text);
