import { refuse } from "../server/refusal";
import { type Payee, payableNow } from "./payees";
import { paymentsOf, today } from "./payments";
import type { User } from "./users";

/** What may be sent in one payment and in a day, in rupees, and how often a day. */
const limits = {
  RETAIL: { least: 1, most: 1_000_000, daily: 2_500_000, count: 20 },
  CORP: { least: 1, most: 100_000_000, daily: 500_000_000, count: 500 },
};

export interface Available {
  least: number;
  most: number;
  count: number;
}

/** What a user may still pay today, to a payee where one is named. */
export function availableTo(user: User, payee?: Payee): Available {
  const { least, most, daily, count } = limits[user.segment === "RETAIL" ? "RETAIL" : "CORP"];
  const paid = paymentsOf(user).filter(({ valueDate, status }) => valueDate.startsWith(today()) && status !== "ERR" && status !== "TOT");
  const spent = paid.reduce((sum, { amount, debitAmount = amount }) => sum + debitAmount.amount, 0);
  const left = Math.round(Math.min(most, daily - spent, payee ? payableNow(payee) : most) * 100) / 100;
  return { least, most: Math.max(0, left), count: Math.max(0, count - paid.length) };
}

/** Refuses what goes beyond the user's limits of the day. */
export function checkLimits(user: User, rupees: number): void {
  const { most, count } = availableTo(user);
  if (!count) refuse("PERN_LIM_0001", "You have made as many payments today as your limits allow.");
  if (rupees > most) refuse("PERN_LIM_0002", `This is beyond your limits. Today you can still pay INR ${most}.`);
}
