import { localCurrency, sumOf } from "@/base-models/money";
import type { Holding, HoldingType } from "@/records/accounts";

/**
 * Returns the totals of what a customer has and owes, in the local currency. Overdrafts are below zero. If the holdings are partial, the
 * total of a type that they lack is unknown: the customer may have such accounts.
 */
export function totalsOfHoldings(holdings: readonly Holding[], isPartial = false) {
  const sum = (amounts: number[]) => sumOf(amounts, localCurrency());
  const total = (types: HoldingType[], counts = (_amount: number) => true) => {
    const own = holdings.filter(({ type }) => types.includes(type));
    return isPartial && !own.length ? Number.NaN : sum(own.map(({ local: { amount } }) => (counts(amount) ? amount : 0)));
  };
  const totalCASAPositiveAmount = total(["CSA"], (amount) => !(amount < 0));
  const totalCASANegativeAmount = total(["CSA"], (amount) => amount < 0);
  const totalTDAmount = total(["TRD", "RD"]);
  const totalLoanAmount = Math.abs(total(["LON"]));
  const totalCreditCardAmount = 0 - total(["CCA"], (amount) => !(amount > 0));
  const cardCreditAmount = total(["CCA"], (amount) => amount > 0) || 0; // paid too much, which is rare: assets are shown without the cards
  const assetsAmount = sum([totalCASAPositiveAmount, totalTDAmount, cardCreditAmount]);
  const liabilitiesAmount = sum([totalLoanAmount, totalCreditCardAmount, -totalCASANegativeAmount]);
  return {
    totalCASAPositiveAmount,
    totalCASANegativeAmount,
    totalTDAmount,
    totalLoanAmount,
    totalCreditCardAmount,
    cardCreditAmount,
    assetsAmount,
    liabilitiesAmount,
    netWorth: sum([assetsAmount, -liabilitiesAmount]),
  };
}
