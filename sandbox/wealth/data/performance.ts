import { day } from "../../data/dates";
import { now } from "../../server/clock";
import { movementsUntil } from "./movements";
import { figuresOn, worthHere } from "./portfolio";

const periods = [3, 6, 12, 24, 36];

/** What money has brought in each year since so many months ago, for as long as there was any. */
export function performancesOf(accountId: string): { months: number; annualizedReturn: number }[] {
  const value = figuresOn([accountId]).value;
  return periods.flatMap((months) => {
    const days = Math.round((months * 365) / 12);
    const start = day(-days);
    const before = figuresOn([accountId], start).value;
    if (!before) return [];
    const since = movementsUntil([accountId]).filter(({ date, type }) => date.slice(0, 10) > start.slice(0, 10) && type !== "REINVESTMENT");
    // Money counts for the days on which it was there.
    let [paidIn, invested] = [0, before];
    for (const one of since) {
      const amount = one.type === "PURCHASE" ? worthHere(one) : -worthHere(one);
      paidIn += amount;
      invested += (amount * (now().getTime() - Date.parse(one.date))) / (days * 86_400_000);
    }
    const growth = 1 + (value - before - paidIn) / invested;
    return [{ months, annualizedReturn: Math.round((growth ** (12 / months) - 1) * 10_000) / 100 }];
  });
}
