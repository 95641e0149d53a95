const pair = (value: number) => value.toString(16).padStart(2, "0");

/** The code of a colour that is written in the red-green-blue form or as a code; empty for any other. */
export function colourCode(colour: string): string {
  const parts = /^rgba?\(\s*(\d+)\D+(\d+)\D+(\d+)/.exec(colour);
  if (parts)
    return `#${parts
      .slice(1)
      .map((part) => pair(Number(part)))
      .join("")}`;
  return /^#[\da-f]{6}/i.test(colour) ? colour.slice(0, 7).toLowerCase() : "";
}

/** What a typed code stands for, once it has enough digits, in the red-green-blue form: "#0f8" is "rgb(0, 255, 136)". */
export function colourOf(code: string): string | undefined {
  const long = code.length === 4 ? `#${[...code.slice(1)].map((digit) => digit + digit).join("")}` : code;
  if (!/^#[\da-f]{6}$/i.test(long)) return undefined;
  return `rgb(${[1, 3, 5].map((at) => Number.parseInt(long.slice(at, at + 2), 16)).join(", ")})`;
}
