/*
 * Holds the labels and messages for the comparison of assets and liabilities, including those
 * shown instead of figures.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("assets-and-liabilities", {
  header: "Assets & Liabilities with Net Position",
  assets: "Assets",
  liabilities: "Liabilities",
  netPositions: "Net Positions :",
  currency: "Currency",
  select: "Select",
  noRate: "Exchange rate not found",
  noData: "No data to display",
});
