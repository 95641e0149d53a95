/*
 * Turns a limit into labelled rows, and provides the names and options for its types and
 * frequencies. limitRows puts the common fields first and then adds the rows of figuresOf, which
 * depend on the type. summaryOf joins those same figures into a single line, so a change to
 * figuresOf affects both.
 */
import { bidi, format, twoDigits, withLabel } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Row } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import type { Limit, LimitDuration } from "@/records/limits";
import { nls } from "./financial-limits.texts";

const { limit: texts } = nls;

export const kinds = [
  { value: "TXN", label: nls.limitType.transaction },
  { value: "PER", label: nls.limitType.cummulative },
  { value: "DUR", label: nls.limitType.coolingPeriod },
] as const;

export const kindNames = {
  TXN: nls.transactionName.transaction,
  PER: nls.transactionName.cummulative,
  DUR: nls.transactionName.duration,
};

export const frequencies = optionsOf(texts, ["DAILY", "MONTHLY"]);

/**
 * Leaves out the seconds, so two durations that differ only in them look the same.
 */
export const durationText = ({ days, hours, minutes }: LimitDuration): string =>
  format(texts.durationFormat, { dd: twoDigits(days), hh: twoDigits(hours), mm: twoDigits(minutes) });

/** Returns the rows that show what a limit restricts. */
const figuresOf = ({ limitType, amountRange, periodicity, maxAmount, maxCount, durationLimitSlots = [] }: Limit): Row[] => {
  if (limitType === "TXN")
    return [
      { label: texts.minAmount, value: amountRange?.minTransaction },
      { label: texts.maxAmount, value: amountRange?.maxTransaction },
    ];
  if (limitType === "PER")
    return [
      { label: texts.frequency, value: periodicity, options: frequencies },
      { label: texts.cumuAmount, value: maxAmount },
      { label: texts.maxTransactions, value: maxCount },
    ];
  // Any type other than "TXN" and "PER" ends up here, with one row for each period. A limit
  // without periods yields no rows, thanks to the default in the parameters.
  return durationLimitSlots.map(({ startDuration, endDuration, amount }) => ({
    label: bidi`${durationText(startDuration)} – ${durationText(endDuration)}`,
    value: amount,
  }));
};

/**
 * A limit that is yet to be created has no ID, so the value of that row is undefined.
 */
export const limitRows = (limit: Limit): Row[] => [
  { label: texts.LimitType, value: limit.limitType, options: kinds },
  { label: texts.limitCode, value: limit.limitId },
  { label: texts.LimitName, value: limit.limitName },
  { label: texts.limitDescription, value: limit.limitDescription },
  { label: texts.limitCurrency, value: limit.currency },
  ...figuresOf(limit),
];

/** Returns what a limit restricts in one line, e.g. for a list. */
export const summaryOf = (limit: Limit): string =>
  figuresOf(limit)
    .map(({ label, value, options }) => withLabel(label, valueAsText(value as number, { options })))
    .join(", ");
