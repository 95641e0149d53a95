import { isRecord, type Members } from "@/base-models/members";
import type { Answer } from "@/base-models/request";
import type { Amount } from "@/base-models/values";
import { isDate } from "../display/value";

const isMoney = (value: unknown): value is Amount =>
  isRecord(value) && "currency" in value && Object.keys(value).every((name) => name === "amount" || name === "currency");

/** Of which kind a figure is: what a bank reckons. Names, numbers and choices stay as they were entered. */
const kindOf = (value: unknown) => (isMoney(value) ? "money" : typeof value === "number" ? "number" : isDate(value) && "day");

/** A change that counts from a later day on stands beside what holds until then: it is what was asked for. */
const asChanged = (record: Members): Members => (isRecord(record.next) ? { ...record, ...record.next } : record);

/** The figures of an answer by name and kind. What stands nearer to its top is meant; of several records in a list, none is. */
function figuresOf(answer: Members): Map<string, unknown> {
  const figures = new Map<string, unknown>();
  for (let level = [answer]; level.length; ) {
    const members = level.flatMap((record) => Object.entries(asChanged(record))).filter(([name]) => name !== "transactionAction"); // tells of the request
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
 * What a review knows, with the figures that the bank's answer tells by the same names. The bank may have reckoned anew since: its figures hold, the
 * review's only where it says nothing of them.
 */
export function asTold<Known>(known: Known, answer: Answer): Known {
  const figures = figuresOf(answer as unknown as Members);
  const told = (value: unknown): unknown =>
    isRecord(value) && !isMoney(value)
      ? Object.fromEntries(Object.entries(value).map(([name, one]) => [name, figures.get(`${kindOf(one)} ${name}`) ?? told(one)]))
      : value;
  return figures.size ? (told(known) as Known) : known;
}
