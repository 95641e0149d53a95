/** Removes the tags from markup. The bank's hosts send their reasons as markup. */
export const plainText = (markup = ""): string => new DOMParser().parseFromString(markup, "text/html").body.textContent ?? "";

/** Writes a name as it's printed on cards, with a straight apostrophe: phone keyboards enter O’Brien. */
export const asOnCard = (typed: string): string => typed.replaceAll("’", "'");
