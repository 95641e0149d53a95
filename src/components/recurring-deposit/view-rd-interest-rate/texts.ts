/*
 * Holds the texts of the rates table, including the patterns from which `slabRows` builds its
 * cells.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-rd-interest-rate", {
  interestslab: {
    header: "Interest rate slabs",
    title: "View Interest Rates",
    tenure: "Tenure",
    rate: "Rate of interest (% Per Annum)",
    above: "{value} & Above",
    range: "{from} to {to}",
    percent: "{percent}%",
  },
});
