import { isRecord, type Members } from "@/base-models/members";
import type { Answer } from "@/base-models/request";
import type { Amount } from "@/base-models/values";
import { isDate } from "../display/value";

const isMoney = (value: unknown): value is Amount =>
  isRecord(value) && "currency" in value && Object.keys(value).every((name) => name === "amount" || name === "currency");

/**
 * Returns the kind of a figure that the bank may calculate: an amount, a number or a date. False for everything else, which
 * stays as it was entered.
 */
const kindOf = (value: unknown) => (isMoney(value) ? "money" : typeof value === "number" ? "number" : isDate(value) && "day");

/** Returns a record with the values in its `next`, if it has any. They are what was requested if a change only takes effect later. */
const asChanged = (record: Members): Members => (isRecord(record.next) ? { ...record, ...record.next } : record);

/**
 * Returns the figures in a response by name and kind. If a name occurs several times, the figure nearest to the top counts. Lists with
 * several records are ignored.
 */
function figuresOf(answer: Members): Map<string, unknown> {
  const figures = new Map<string, unknown>();
  for (let level = [answer]; level.length; ) {
    // `transactionAction` describes the request, not its result.
    const members = level.flatMap((record) => Object.entries(asChanged(record))).filter(([name]) => name !== "transactionAction");
    for (const [name, value] of members) {
      const key = `${kindOf(value)} ${name}`;
      if (kindOf(value) && !figures.has(key)) figures.set(key, value);
    }
    level = members
      .map(([, value]) => (Array.isArray(value) && value.length === 1 ? value[0] : value))
      .filter((value) => isRecord(value) && !isMoney(value)) as Members[];
  }
  return figures;
}

/**
 * Returns what a review knows, with the figures of the same names from the bank's response. The bank may have calculated them again since.
 * Figures that aren't in the response stay.
 */
export function asTold<Known>(known: Known, answer: Answer): Known {
  const figures = figuresOf(answer as unknown as Members);
  const told = (value: unknown): unknown =>
    isRecord(value) && !isMoney(value)
      ? Object.fromEntries(Object.entries(value).map(([name, one]) => [name, figures.get(`${kindOf(one)} ${name}`) ?? told(one)]))
      : value;
  return figures.size ? (told(known) as Known) : known;
}
