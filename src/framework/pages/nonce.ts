/** Returns the value that allows the library to add style sheets to the page. The page's security policy allows no others. */
export const nonce = (): string => document.querySelector<HTMLMetaElement>("meta[property=style-nonce]")?.nonce ?? "";
