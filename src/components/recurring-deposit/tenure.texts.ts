import { bundle } from "@/resources/bundle";

export const nls = bundle("rd-tenure", {
  singular: { day: "{n} Day", month: "{n} Month", year: "{n} Year" },
  plural: { day: "{n} Days", month: "{n} Months", year: "{n} Years" },
  tenureDetail: "{years}, {months}",
  productTenureMessage: "Minimum allowed is {minTenure} and Maximum allowed is {maxTenure}.",
  years: "Years",
  months: "Months",
});
