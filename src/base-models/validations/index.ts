import { configuration } from "@/base-models/constants/constants";
import { layered } from "@/base-models/layers";
import { overrides } from "@/base-models/overrides";
import { bankDataTypes, dataTypes } from "./data-types";
import type { Rule } from "./rule";
import { sets } from "./sets";

export type { Rule } from "./rule";
export { validate } from "./rules";

type DataType = keyof typeof dataTypes | keyof typeof bankDataTypes;

/** The name of a validation: that of a set of rules or, if there is none, of a data type. */
export type ValidatorName = keyof typeof sets | DataType;

const named = <T>(from: { [name: string]: T } | undefined, name: string): T | undefined => from?.[name];

const patternOf = (name: string): string =>
  layered({
    bank: named(bankDataTypes, name),
    market: () => named(configuration.localization?.data.dataType, name),
    base: named({ ...bankDataTypes, ...dataTypes }, name),
  })!;

/** Returns the rules that the bank or the market has for a name, and those rules of the base product that have other types. */
function setOf(name: string): Rule[] {
  const own =
    layered({ bank: named(overrides.validations, name), market: () => named(configuration.localization?.data.validations, name) }) ?? [];
  const base = named<Rule[]>(sets, name) ?? [{ type: "regExp", options: { pattern: patternOf(name) } }];
  return [...own, ...base.filter((rule) => !own.some(({ type }) => type === rule.type))];
}

/**
 * Returns the rules of a validation. A message replaces that of the first rule. With a further rule, the name must be that of a data type,
 * whose pattern is checked first.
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
