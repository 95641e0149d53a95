import { configuration } from "@/base-models/constants/constants";
import { layered } from "@/base-models/layers";
import { overrides } from "@/base-models/overrides";
import { bankDataTypes, dataTypes } from "./data-types";
import type { Rule } from "./rule";
import { sets } from "./sets";

export type { Rule } from "./rule";
export { validate } from "./rules";

type DataType = keyof typeof dataTypes | keyof typeof bankDataTypes;

/** What a value is checked for by name: a set of rules or, where none has the name, the characters of a data type. */
export type ValidatorName = keyof typeof sets | DataType;

const named = <T>(from: { [name: string]: T } | undefined, name: string): T | undefined => from?.[name];

const patternOf = (name: string): string =>
  layered({
    bank: named(bankDataTypes, name),
    market: () => named(configuration.localization?.data.dataType, name),
    base: named({ ...bankDataTypes, ...dataTypes }, name),
  })!;

/** The rules that the bank or the market has for a name, then those of the base whose type they lack. */
function setOf(name: string): Rule[] {
  const own =
    layered({ bank: named(overrides.validations, name), market: () => named(configuration.localization?.data.validations, name) }) ?? [];
  const base = named<Rule[]>(sets, name) ?? [{ type: "regExp", options: { pattern: patternOf(name) } }];
  return [...own, ...base.filter((rule) => !own.some(({ type }) => type === rule.type))];
}

/**
 * The rules of a name. A message takes the place of what the first one says. With a further rule the name is a data type, whose pattern
 * comes before that rule.
 */
export function getValidator(name: DataType, message: string | undefined, extra: Rule): Rule[];
export function getValidator(name: ValidatorName, message?: string): Rule[];
export function getValidator(name: ValidatorName, messageDetail?: string, extra?: Rule): Rule[] {
  if (extra) return [{ type: "regExp", options: { pattern: patternOf(name), messageDetail } }, extra];
  const rules = setOf(name);
  if (!messageDetail) return rules;
  const [first, ...others] = rules;
  return [{ ...first!, options: { ...first!.options, messageDetail } } as Rule, ...others];
}
