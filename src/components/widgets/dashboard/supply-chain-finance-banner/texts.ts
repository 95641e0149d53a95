import { bundle } from "@/resources/bundle";

/** The texts on the pictures, by the value that is chosen in the dashboard designer. */
export const nls = bundle("supply-chain-finance-banner", {
  Promotion1: "Invoices paid the same day: supply chain finance for your suppliers",
});
