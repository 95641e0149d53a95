const pair = (value: number) => value.toString(16).padStart(2, "0");

/** Returns a colour's code: `rgb(0, 255, 136)` becomes `#00ff88`. Empty for other notations, such as names of colours. */
export function colourCode(colour: string): string {
  const parts = /^rgba?\(\s*(\d+)\D+(\d+)\D+(\d+)/.exec(colour);
  if (parts)
    return `#${parts
      .slice(1)
      .map((part) => pair(Number(part)))
      .join("")}`;
  return /^#[\da-f]{6}/i.test(colour) ? colour.slice(0, 7).toLowerCase() : "";
}

/** Converts a typed code to a colour as in style sheets: `#0f8` becomes `rgb(0, 255, 136)`. Undefined if the code isn't complete. */
export function colourOf(code: string): string | undefined {
  const long = code.length === 4 ? `#${[...code.slice(1)].map((digit) => digit + digit).join("")}` : code;
  if (!/^#[\da-f]{6}$/i.test(long)) return undefined;
  return `rgb(${[1, 3, 5].map((at) => Number.parseInt(long.slice(at, at + 2), 16)).join(", ")})`;
}
