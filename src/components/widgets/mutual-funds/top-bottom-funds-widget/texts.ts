/*
 * Texts of the fund table; `top`, `bottom` and `folio` form the line below a fund's name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("top-bottom-funds-widget", {
  heading: "Top & Bottom Funds",
  name: "Funds Name",
  top: "Top",
  bottom: "Bottom",
  folio: "folio {folioNumber}",
  price: "Price",
  change: "% Change",
  asOn: "Values as on {asOnDate}",
});
