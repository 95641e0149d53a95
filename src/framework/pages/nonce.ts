/** Lets the library write style sheets into the page, which its policy forbids to others. */
export const nonce = (): string => document.querySelector<HTMLMetaElement>("meta[property=style-nonce]")?.nonce ?? "";
