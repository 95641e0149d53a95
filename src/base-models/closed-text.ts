/**
 * With an end for each sign that turns the direction of what follows, and no end for others: so a text turns nothing that is shown beside it, nor
 * does it end what keeps it apart.
 */
export function closed(text: string): string {
  const ends: string[] = [];
  const own = text.replace(/[\u202a-\u202e\u2066-\u2069]/g, (sign) => {
    if (sign !== "\u202c" && sign !== "\u2069") {
      ends.unshift(sign < "\u2066" ? "\u202c" : "\u2069");
      return sign;
    }
    // The end of an isolation ends all that has begun within it, that of an embedding only itself.
    const at = sign === "\u2069" ? ends.indexOf(sign) : ends[0] === sign ? 0 : -1;
    ends.splice(0, at + 1);
    return at < 0 ? "" : sign;
  });
  return own + ends.join("");
}

/** For programs that would take signs of direction for a part of a number or a name, which nobody sees there. */
export const withoutDirections = (text: string): string => text.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, "");
