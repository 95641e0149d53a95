import { bundle } from "@/resources/bundle";

/** What the pictures say, by the value that the dashboard's designer chooses. */
export const nls = bundle("supply-chain-finance-banner", {
  Promotion1: "Invoices paid the same day: supply chain finance for your suppliers",
});
