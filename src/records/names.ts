import { isObject, type Members } from "@/base-models/members";

/** What a record that staff maintain is called, whatever it says to that: name, ruleName, description, … */
export function ownName(record: Members): string | undefined {
  const texts = Object.entries(record).filter((member): member is [string, string] => typeof member[1] === "string" && member[1] !== "");
  const [, name] = texts.find(([key]) => /(?<!^field)name$/i.test(key)) ?? texts.find(([key]) => key === "description") ?? [];
  return name ?? Object.values(record).filter(isObject).map(nameWithin).find(Boolean);
}

/** The first of several in a list doesn't say what all of it is about. */
function nameWithin(part: Members): string | undefined {
  if (!Array.isArray(part)) return ownName(part);
  const names = new Set(part.filter(isObject).map(ownName));
  return names.size === 1 ? [...names][0] : undefined;
}
