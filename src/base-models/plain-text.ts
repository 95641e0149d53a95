/** What markup says, without its tags: the bank's hosts write their reasons so. */
export const plainText = (markup = ""): string => new DOMParser().parseFromString(markup, "text/html").body.textContent ?? "";

/** A name as cards bear it: a phone's keyboard writes O’Brien. */
export const asOnCard = (typed: string): string => typed.replaceAll("’", "'");
