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

/** Texts that look like markup since their escapes were turned back, with what the server has sent. */
const escaped = new Map<string, string>();

/** A text as whoever shows markup needs it: what the server has escaped is none. */
export const escapedText = (text: string): string => escaped.get(text) ?? text;

function decoded(text: string): string {
  if (/<[a-z!/]/i.test(text)) return closed(text); // in markup, the escapes are what keeps the texts of others from being markup, too
  const plain = closed(text.replace(/&#?\w+;/g, characterOf));
  if (plain !== text && /[<&]/.test(plain)) escaped.set(plain, text);
  return plain;
}

/**
 * Turns the server's character escapes ("&#39;", "&amp;") in all texts of a record back into characters, and has none of them turn round what a
 * screen shows beside it, as a stranger's name could. What holds neither is returned as it is, not copied.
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
