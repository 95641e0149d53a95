import { localCurrency, sumOf } from "@/base-models/money";
import type { Holding, HoldingType } from "@/records/accounts";

/** What a customer has and owes, in the local currency. What is overdrawn is below zero. */
export function totalsOfHoldings(holdings: readonly Holding[]) {
  const sum = (amounts: number[]) => sumOf(amounts, localCurrency());
  const total = (types: HoldingType[], counts = (_amount: number) => true) =>
    sum(holdings.map(({ type, local }) => (local && types.includes(type) && counts(local.amount) ? local.amount : 0)));
  const totalCASAPositiveAmount = total(["CSA"], (amount) => !(amount < 0));
  const totalCASANegativeAmount = total(["CSA"], (amount) => amount < 0);
  const totalTDAmount = total(["TRD", "RD"]);
  const totalLoanAmount = Math.abs(total(["LON"]));
  const totalCreditCardAmount = 0 - total(["CCA"], (amount) => !(amount > 0));
  const cardCreditAmount = total(["CCA"], (amount) => amount > 0); // paid too much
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
