/*
 * Texts of the spending widget. `uncategorized` names sums without a category id when all
 * categories are shown, `other` those without a usable name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("spend-summary", {
  header: "My Spends",
  representation: "Category wise Representation of Your Spends",
  categories: "Categories",
  period: "Period",
  totalSpends: "Total Spends",
  topSpends: "Top Spends",
  allCategories: "All Categories",
  uncategorized: "Uncategorized",
  other: "Other",
  noData: "No data to display",
  noSpendsLately: "You have no spends in last 30 days",
  noSpends: "There are no spends in this period!!",
  viewAll: "View All Transactions",
});
