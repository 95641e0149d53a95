import { addDays, addMonths } from "@/base-models/dates";
import type { BillFrequency } from "@/records/biller-registrations";
import type { Frequency } from "@/records/payments";

type Interval = [add: typeof addMonths, count: number];

/** The time between two repeated transfers, in days or months. */
export const intervals: Record<Frequency, Interval> = {
  "20": [addDays, 1],
  "30": [addDays, 7],
  "40": [addDays, 14],
  "50": [addMonths, 1],
  "60": [addMonths, 2],
  "70": [addMonths, 3],
  "80": [addMonths, 6],
  "90": [addMonths, 12],
};

/** The same for scheduled payments to a biller. */
export const billIntervals: Record<BillFrequency, Interval | undefined> = {
  ONE_TIME: undefined,
  DAILY: intervals["20"],
  WEEKLY: intervals["30"],
  FORTNIGHTLY: intervals["40"],
  MONTHLY: intervals["50"],
  BIMONTHLY: intervals["60"],
  QUARTERLY: intervals["70"],
  SEMIANNUALLY: intervals["80"],
  YEARLY: intervals["90"],
};
