export type LocationKind = "ATM" | "BRANCH";

export interface LocationService {
  id: string;
  name: string;
}

/** Where customers find the bank, as staff keep it. */
export interface BankLocation {
  id: string;
  name: string;
  bankCode: string;
  type: LocationKind;
  postalAddress: { line1: string; line2: string; line3: string; line4: string; city: string; country: string };
  geoCoordinate: { latitude: number | null; longitude: number | null };
  supportedServices?: LocationService[];
  /** Opening and closing time, joined by "-". */
  workTimings?: string[];
  /** The days of the timing at the same place, or those on which all timings hold. */
  workDays?: string[];
  branchPhone?: { number: string }[];
  additionalDetails?: string[];
  /** Of the record as it was read for a change. */
  version?: string;
}

export const weekdays = ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"] as const;
export type Weekday = (typeof weekdays)[number];

const dayIn = (text: string) => weekdays.findIndex((day) => text.trim().slice(0, 3).toLowerCase() === day.slice(0, 3).toLowerCase());

/** The days in "Monday, Tuesday" or "Monday to Friday". */
const daysIn = (text: string): Weekday[] =>
  text.split(",").flatMap((part) => {
    const [first = -1, last = first] = part.split(/ to |[-–]/i).map(dayIn);
    return first < 0 ? [] : weekdays.slice(first, last + 1);
  });

/** When a branch is open: each timing with its days. */
export function openingHours({
  workTimings = [],
  workDays = [],
}: Pick<BankLocation, "workTimings" | "workDays">): { timing: string; days: Weekday[] }[] {
  const isPaired = workDays.length === workTimings.length;
  return workTimings.map((timing, at) => ({ timing, days: daysIn(isPaired ? workDays[at]! : workDays.join()) }));
}

export interface PostalAddress {
  line1: string;
  line2?: string | null;
  line3?: string | null;
  line4?: string | null;
  city: string;
  state?: string | null;
  country: string;
  zipCode?: string | null;
}

/** A branch of the bank. */
export interface Branch {
  id: string;
  branchName: string;
  branchAddress?: { postalAddress: PostalAddress };
}
