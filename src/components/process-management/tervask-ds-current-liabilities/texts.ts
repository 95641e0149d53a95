/*
 * Holds the wording of the liabilities step, which `holdingsSegment` receives as a whole.
 */
import { bundle } from "@/resources/bundle";

/**
 * Has the same keys as the texts for assets, and `debt` in addition, for the outstanding value and
 * the frequency. A key that the shared segment needs for both kinds has to be added to both
 * bundles.
 */
export const nls = bundle("current-liabilities-info", {
  all: "Liabilities",
  none: "No Liabilities Added",
  one: "Liability {index}",
  add: "Add a Liability",
  another: "Add another Liability",
  primary: "Primary Liability",
  additional: "Additional Liability",
  tooLittle: "Please enter a percentage greater than {min}",
  tooLarge: "Please enter a percentage less than {max}",
  type: "Type of Liability",
  missingType: "Please select a valid liability type",
  types: { LOAN: "Loan", OVERDRAFT: "Overdraft", PAYABLES: "Payables", TAXES: "Taxes", LEASE: "Lease" },
  value: "Original Value (Currency)",
  share: "Share of Liability (%)",
  missingShare: "Please provide a valid share of liability %",
  debt: {
    outstanding: "Outstanding Value (Currency)",
    tooMuch: "Outstanding value entered cannot be greater than original",
    frequency: "Frequency",
    frequencies: { MONTHLY: "Monthly", QUARTERLY: "Quarterly", HALF_YEARLY: "Half-yearly", YEARLY: "Yearly" },
  },
});
