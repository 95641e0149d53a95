type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields => typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Of what is empty the bank tells nothing. A record that began as `begun` gets back the members that are missing: a form goes on with it, and
 * whoever reads it finds its lists.
 */
export function complete<Kept extends object>(kept: Kept, begun: object): Kept;
export function complete<Kept extends object>(kept: Kept | undefined, begun: Kept): Kept;
export function complete(kept: object | undefined, begun: object): object {
  if (!kept) return begun;
  const whole = kept as Fields;
  for (const [name, value] of Object.entries(begun)) {
    if (isFields(whole[name]) && isFields(value)) complete(whole[name], value);
    else if (whole[name] === undefined && (isFields(value) || value === null || value === "" || Array.isArray(value))) whole[name] = value;
  }
  return kept;
}
