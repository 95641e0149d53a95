import { bankSets } from "@/extensions/override/quma-locale";
import { configuration } from "@/framework/constants/constants";
import { bankDataTypes, dataTypes } from "./data-types";
import type { Rule } from "./rules";
import { type SetName, sets } from "./sets";

export { type Rule, validate } from "./rules";

const patternOf = (name: string): string =>
  (bankDataTypes as Record<string, string>)[name] ??
  configuration.localization?.data.dataType?.[name] ??
  (dataTypes as Record<string, string>)[name] ??
  ".*";

/** The first list's rules, and those of the second whose type it lacks. */
const merged = (first: Rule[], second: Rule[]) => [...first, ...second.filter((rule) => !first.some(({ type }) => type === rule.type))];

function setOf(name: string): Rule[] {
  const base = sets[name as SetName] ?? [{ type: "regExp", options: { pattern: patternOf(name) } }];
  const override = bankSets[name] ?? (configuration.localization?.data.validations?.[name] as Rule[] | undefined);
  return override ? merged(override, base) : base;
}

/**
 * The rules of a named set. With a message its first rule says that. With a further rule the name is a data type, whose pattern and the
 * message come before that rule.
 */
export function getValidator(name: SetName | (string & {}), message?: string, extra?: Rule): Rule[] {
  if (extra) return [{ type: "regExp", options: { pattern: patternOf(name), messageDetail: message } }, extra];
  const rules = setOf(name);
  if (!message) return rules;
  const [first, ...others] = rules;
  return [{ ...first!, options: { ...first!.options, messageDetail: message } } as Rule, ...others];
}
