/** A number without the blanks between its groups, nor the +91 that contacts have before it. Any other text stays as it is. */
export const ungrouped = (text: string): string => (/^(\+91)?[\d\s]+$/.test(text) ? text.replace(/^\+91|\s/g, "") : text);
