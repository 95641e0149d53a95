import { bundle } from "@/resources/bundle";

export const nls = bundle("top-bottom-funds-widget", {
  heading: "Top & Bottom Funds",
  name: "Funds Name",
  top: "Top, folio {folioNumber}",
  bottom: "Bottom, folio {folioNumber}",
  price: "Price",
  change: "% Change",
  asOn: "Values as on {asOnDate}",
});
