import { day } from "../../data/dates";
import { now } from "../../server/clock";
import { movementsUntil } from "./movements";
import { figuresOn, worthHere } from "./portfolio";

const periods = [3, 6, 12, 24, 36];

/** The account's return per year over several periods, in percent. Periods that started before there was an investment are left out. */
export function performancesOf(accountId: string): { months: number; annualizedReturn: number }[] {
  const value = figuresOn([accountId]).value;
  return periods.flatMap((months) => {
    const days = Math.round((months * 365) / 12);
    const start = day(-days);
    const before = figuresOn([accountId], start).value;
    if (!before) return [];
    const since = movementsUntil([accountId]).filter(({ date, type }) => date.slice(0, 10) > start.slice(0, 10) && type !== "REINVESTMENT");
    // Money that came in or went out counts for the rest of the period.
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
