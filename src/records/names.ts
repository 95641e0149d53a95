export const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === "object" && value !== null;

/** What a record that staff maintain is called, whatever it says to that: name, ruleName, description, … */
export function ownName(record: Record<string, unknown>): string | undefined {
  const texts = Object.entries(record).filter((member): member is [string, string] => typeof member[1] === "string" && member[1] !== "");
  const [, name] = texts.find(([key]) => /name$/i.test(key)) ?? texts.find(([key]) => key === "description") ?? [];
  return name ?? Object.values(record).filter(isRecord).map(ownName).find(Boolean);
}
