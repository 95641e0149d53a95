import { format, formatDate } from "@/base-models/formatters";
import { outsideLimits } from "@/base-models/validations/limits";
import { nls as form } from "@/resources/nls/form";
import { nls } from "@/resources/nls/quma-locale";
import type { Rule } from "./rule";

const dates = { outside: form.date.outside, below: form.date.early, above: form.date.late };

const patterns = new Map<string, RegExp>();

/** True if a pattern matches the whole text, even if the pattern doesn't demand that. */
function matches(pattern: string, text: string): boolean {
  let whole = patterns.get(pattern);
  if (!whole) {
    whole = new RegExp(`^(?:${pattern})$`);
    patterns.set(pattern, whole);
  }
  return whole.test(text);
}

/**
 * Returns the message for a text that doesn't match a pattern. If the pattern only lists the allowed characters, the message names those
 * that aren't allowed.
 */
function unfit(pattern: string, text: string): string {
  const refused = [...new Set(text)].filter((character) => !matches(pattern, character));
  return pattern.endsWith("]*") ? format(nls.characters, { characters: refused.join(" ") }) : nls.other;
}

/** True if a text has non-Latin letters where Latin ones are allowed. Many banks' hosts know only these. */
function isWrittenOtherwise({ type, options }: Rule, text: string): boolean {
  const [letter] = text.match(/(?!\p{Script=Latin})\p{L}/u) ?? [];
  return !!letter && type === "regExp" && matches(options.pattern, "a") && !matches(options.pattern, letter);
}

function problemOf({ type, options }: Rule, text: string): string | false | undefined {
  switch (type) {
    case "regExp":
      return !matches(options.pattern, text) && unfit(options.pattern, text);
    case "length":
      return outsideLimits(text.length, options.min, options.max, nls.length);
    case "numberRange":
      return Number.isNaN(Number(text)) ? nls.NUMBERS : outsideLimits(Number(text), options.min, options.max, form.limits);
    case "dateTimeRange":
      return outsideLimits(text, options.min, options.max, dates, formatDate);
  }
}

/**
 * Returns the message for the first rule that a value breaks, if any. An empty value breaks none: the field itself says whether it's
 * required.
 */
export function validate(rules: readonly Rule[], value: unknown): string | undefined {
  const text = String(value ?? "");
  if (text === "") return undefined;
  for (const rule of rules) {
    const problem = problemOf(rule, text);
    if (problem) return isWrittenOtherwise(rule, text) ? nls.latin : (rule.options.messageDetail ?? problem);
  }
  return undefined;
}
