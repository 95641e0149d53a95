/*
 * Works out what each payout instruction of a deposit yields at maturity. The maturity instruction
 * determines the total paid out, which is split into interest and principal only if the
 * instructions name different components.
 */
import { divideAmount, sumOf, totalPercentage } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { type DepositDetails, depositBalanceOf, type PayoutInstruction } from "@/records/deposits";

type Matures = Pick<DepositDetails, "rollOverType" | "rollOverAmount" | "maturityAmount"> & Parameters<typeof depositBalanceOf>[0];

/**
 * Returns for each instruction the amount that it pays a share of when the deposit matures, and that share. If all instructions are for the
 * same component, they share everything that is paid out.
 */
export function payoutAmounts<T extends PayoutInstruction>(deposit: Matures, instructions: readonly T[]) {
  const { rollOverType, rollOverAmount, maturityAmount } = deposit;
  const { currency } = maturityAmount;
  const principal = depositBalanceOf(deposit)?.amount ?? 0;
  const interest = sumOf([maturityAmount.amount, -principal], currency);
  const paid: Record<string, number> = {
    A: maturityAmount.amount,
    P: interest,
    S: sumOf([maturityAmount.amount, -(rollOverAmount?.amount ?? 0)], currency),
    T: principal,
  };
  // An unlisted maturity instruction pays out nothing, so all amounts become 0.
  const whole = paid[rollOverType] ?? 0;
  // Capped so that the principal part can't become negative: if only 50 is paid out and the
  // interest is 100, all 50 counts as interest.
  const ofInterest = rollOverType === "T" ? 0 : Math.min(whole, interest);
  const isSplit = new Set(instructions.map(({ payoutComponentType }) => payoutComponentType)).size > 1;
  const money = (amount: number): Amount => ({ amount, currency });
  return instructions.map((one) => {
    const sum = !isSplit ? whole : one.payoutComponentType === "I" ? ofInterest : sumOf([whole, -ofInterest], currency);
    const sharing = instructions.filter(({ payoutComponentType }) => !isSplit || payoutComponentType === one.payoutComponentType);
    const percentages = sharing.map(({ percentage }) => percentage);
    // The extra last percentage takes what the instructions leave unassigned. Its share is never
    // returned, so a lone instruction of 60 doesn't get the whole sum.
    const shares = divideAmount(sum, [...percentages, 100 - totalPercentage(percentages)], currency);
    return { ...one, amount: money(sum), payoutAmount: money(shares[sharing.indexOf(one)]!) };
  });
}
