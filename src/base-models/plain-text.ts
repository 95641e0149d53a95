/** What markup says, without its tags: the bank's hosts write their reasons so. */
export const plainText = (markup = ""): string => new DOMParser().parseFromString(markup, "text/html").body.textContent ?? "";
