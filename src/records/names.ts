import { isObject, type Members } from "@/base-models/members";

/**
 * Returns the name of a record that the bank's staff maintain, whatever the member is called: `name`, `ruleName`, `description` etc.
 * Undefined if there is none.
 */
export function ownName(record: Members): string | undefined {
  const texts = Object.entries(record).filter((member): member is [string, string] => typeof member[1] === "string" && member[1] !== "");
  const [, name] = texts.find(([key]) => /(?<!^field)name$/i.test(key)) ?? texts.find(([key]) => key === "description") ?? [];
  return name ?? Object.values(record).filter(isObject).map(nameWithin).find(Boolean);
}

/**
 * Returns the name in a nested record or list. If the entries of a list have different names, none of them describes the whole list, so
 * it's undefined.
 */
function nameWithin(part: Members): string | undefined {
  if (!Array.isArray(part)) return ownName(part);
  const names = new Set(part.filter(isObject).map(ownName));
  return names.size === 1 ? [...names][0] : undefined;
}
