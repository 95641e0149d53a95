import { closed } from "./closed-text";

/** Escapes that occurred, with the character that each stands for. */
const characters = new Map<string, string>();

function characterOf(escaped: string): string {
  let character = characters.get(escaped);
  if (character === undefined) {
    // No text but the escape itself is ever read as markup.
    character = new DOMParser().parseFromString(escaped, "text/html").body.textContent;
    characters.set(escaped, character);
  }
  return character;
}

/** Decoded texts that look like markup, each with the escaped text that the server sent. */
const escaped = new Map<string, string>();

/** Returns a text for use as markup. What the server has escaped stays escaped, so that it isn't taken for markup. */
export const escapedText = (text: string): string => escaped.get(text) ?? text;

function decoded(text: string): string {
  // In markup, the escapes must stay: they keep texts that others have entered from becoming markup.
  if (/<[a-z!/]/i.test(text)) return closed(text);
  const plain = closed(text.replace(/&#?\w+;/g, characterOf));
  if (plain !== text && /[<&]/.test(plain)) escaped.set(plain, text);
  return plain;
}

/**
 * Decodes the server's character escapes ("&#39;", "&amp;") in all texts of a record. It also closes direction marks, so that a text, such
 * as a stranger's name, can't reverse what is shown next to it. Anything without either is returned as it is, not copied.
 */
export function characterEncoding<T>(content: T): T {
  if (typeof content === "string") return /[&\u202a-\u202e\u2066-\u2069]/.test(content) ? (decoded(content) as T) : content;
  if (typeof content !== "object" || content === null) return content;
  let copy: T | undefined;
  for (const key in content) {
    const value = characterEncoding(content[key]);
    if (value === content[key]) continue;
    copy ??= (Array.isArray(content) ? [...content] : { ...content }) as T;
    copy[key] = value;
  }
  return copy ?? content;
}
