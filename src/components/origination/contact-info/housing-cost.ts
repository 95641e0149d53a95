/*
 * Converts between the form's plain numbers and the stored amounts with a currency, so that the
 * form never handles the currency itself.
 */
import { fetchOtherDetails, saveOtherDetails } from "../other-details";
import type { HousingCost } from "./contact";

/** Stores rent and mortgage with the applicant's other details. */
export const housingCost: HousingCost = {
  async fetch(about) {
    const { monthlyRent, monthlyMortgage } = await fetchOtherDetails(about);
    // Any stored mortgage sets paysMortgage, even one with the amount 0.
    return {
      monthlyRent: monthlyRent?.amount ?? null,
      monthlyMortgage: monthlyMortgage?.amount ?? null,
      paysMortgage: !!monthlyMortgage,
    };
  },
  save({ monthlyRent, monthlyMortgage }, about) {
    const { currency } = about.application;
    // An amount of 0 is sent; null becomes undefined.
    const amountOf = (amount: number | null) => (amount == null ? undefined : { amount, currency });
    return saveOtherDetails(about, { monthlyRent: amountOf(monthlyRent), monthlyMortgage: amountOf(monthlyMortgage) });
  },
};
