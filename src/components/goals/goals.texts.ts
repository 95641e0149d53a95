/*
 * Defines the shared wording for limits on amounts, invalid tenures and contribution frequencies.
 * Names in braces are placeholders, so whoever formats a text has to pass values under exactly
 * those names.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("goal-common", {
  between: "Amount should be between {minAmount} & {maxAmount}",
  moreThan: "Amount should be more than {minAmount}",
  path: "{categoryName} >  {subCategoryName}",
  initialTooLarge: "Initial amount cannot be greater than Goal Amount",
  invalidAmount: "Enter a valid amount",
  invalidTenure: "Enter a valid tenure",
  frequencies: { Monthly: "Monthly", Weekly: "Weekly", Quarterly: "Quarterly" },
  contributions: {
    Monthly: "Your Monthly Contribution",
    Weekly: "Your Weekly Contribution",
    Quarterly: "Your Quarterly Contribution",
  },
});
