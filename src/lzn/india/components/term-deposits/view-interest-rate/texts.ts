/*
 * Holds the texts of the link and its window. The names in braces must match the values passed to
 * `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-interest-rate", {
  openTermDeposit: {
    selectProduct: "Please select a Product",
    viewInterestRates: "View Interest Rates",
    tenure: "Tenure",
    rate: "Rate of interest (% Per Annum)",
    slabs: "Interest rate slabs",
    above: "{value} & Above",
    range: "{from} to less than {to}",
    percent: "{percent}%",
  },
});
