/*
 * Holds the texts for terms and limits. Each unit has its own form for zero, which is why "0
 * Month" is singular.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("rd-tenure", {
  day: { zero: "0 Day", one: "{count} Day", other: "{count} Days" },
  month: { zero: "0 Month", one: "{count} Month", other: "{count} Months" },
  year: { zero: "0 Year", one: "{count} Year", other: "{count} Years" },
  tenureDetail: "{years}, {months}",
  productTenureMessage: "Minimum allowed is {minTenure} and Maximum allowed is {maxTenure}.",
  years: "Years",
  months: "Months",
});
