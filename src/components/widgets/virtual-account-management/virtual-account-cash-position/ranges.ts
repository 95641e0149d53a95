import { format } from "@/base-models/formatters";
import type { Position } from "../model";
import { nls } from "./texts";

const { labels } = nls;

/** The upper ends of the ranges, in thousands. A balance that equals one belongs below it. */
const steps = [10, 20, 30, 40, 50];

export interface BalanceRange {
  name: string;
  accounts: Position[];
}

/** Groups accounts by balance. There is a range below zero only if an account is overdrawn. */
export function rangesOf(accounts: readonly Position[]): BalanceRange[] {
  const within = (low: number, high: number) =>
    accounts.filter(({ availableBal }) => availableBal > low * 1000 && availableBal <= high * 1000);
  const lowest = Math.floor(Math.min(0, ...accounts.map(({ availableBal }) => availableBal)) / 1000);
  const owing = accounts.filter(({ availableBal }) => availableBal < 0);
  return [
    ...(owing.length ? [{ name: format(labels.amountRangezero, { firstValue: lowest, secoundValue: 0 }), accounts: owing }] : []),
    ...steps.map((high, at) => {
      const low = steps[at - 1] ?? 0;
      const isFirst = at === 0;
      return {
        name: format(isFirst ? labels.zeroamountRange : labels.amountRange, { firstValue: low, secoundValue: high }),
        accounts: isFirst ? accounts.filter(({ availableBal }) => availableBal >= 0 && availableBal <= high * 1000) : within(low, high),
      };
    }),
    { name: labels.aboveFifty, accounts: within(steps.at(-1)!, Infinity) },
  ];
}
