import { compare, rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { ForexDeal } from "@/records/forex-deals";
import type { Schedule } from "@/records/payments";
import { day, dayInWords } from "../../data/dates";
import { parties } from "../../data/parties";
import { dayOf } from "../../payments/data/schedule";
import { today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

interface Kept extends ForexDeal {
  partyId: string;
}

export const deals = stored((): Kept[] => {
  const deal = (dealNumber: string, more: Partial<Kept>): Kept => ({
    dealNumber,
    partyId: parties.company.id.value,
    currency1: "USD",
    currency2: "INR",
    rateType: "B",
    dealPatternType: "F",
    validity: 30,
    bookingDate: day(-10).slice(0, 10),
    expiryDate: day(20).slice(0, 10),
    bookedAmount: { amount: 50_000, currency: "USD" },
    utilizedAmount: { amount: 12_500, currency: "USD" },
    exchangeRate: 83.95,
    status: "A",
    ...more,
  });
  return [
    deal("FXD4410021", {}),
    deal("FXD4409870", {
      currency1: "EUR",
      rateType: "S",
      dealPatternType: "S",
      validity: 2,
      bookingDate: day(-60).slice(0, 10),
      expiryDate: day(-58).slice(0, 10),
      bookedAmount: { amount: 8_000, currency: "EUR" },
      utilizedAmount: { amount: 8_000, currency: "EUR" },
      exchangeRate: 90.55,
      status: "L",
    }),
  ];
});

/** The deal's current status. After its last day, the unused rest of a deal is cancelled. */
export const statusOf = ({ status, expiryDate }: ForexDeal): ForexDeal["status"] => (status === "A" && expiryDate < today() ? "C" : status);

/**
 * Finds the deal by which a company pays an amount. Refused unless the company buys this currency with it, enough of it is left, and it
 * lasts until everything is paid.
 */
export function dealFor(partyId: string, number: string, { amount, currency }: Amount, from: string, schedule?: Schedule): Kept {
  const deal = deals.find((one) => one.dealNumber === number && one.partyId === partyId);
  const fits = deal?.status === "A" && deal.rateType === "B" && deal.currency1 === currency && deal.currency2 === from;
  if (!deal || !fits || deal.expiryDate < today()) return refuse("PERN_FXD_0012", "Invalid Deal Number");
  if (compare(amount, deal.bookedAmount.amount - deal.utilizedAmount.amount, currency) > 0)
    refuse("PERN_FXD_0013", "This is more than the amount left on the deal.");
  for (let at = 0, due = schedule && dayOf(schedule, at); due; due = dayOf(schedule!, ++at))
    if (due > deal.expiryDate)
      refuse("PERN_FXD_0015", say`The deal ends on ${dayInWords(deal.expiryDate)}, before this has all been paid.`);
  return deal;
}

/** Deducts a payment from what is left of a deal. */
export function drawOn(deal: Kept, { amount, currency }: Amount): void {
  deal.utilizedAmount = { amount: rounded(deal.utilizedAmount.amount + amount, currency), currency };
  if (compare(deal.utilizedAmount.amount, deal.bookedAmount.amount, currency) >= 0) deal.status = "L";
}
