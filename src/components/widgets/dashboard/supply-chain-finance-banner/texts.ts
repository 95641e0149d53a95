import { bundle } from "@/resources/bundle";

/** By the value that the dashboard's designer chooses. */
export const nls = bundle("supply-chain-finance-banner", {
  Promotion1: { title: "Invoices paid the same day", text: "Supply chain finance for your suppliers" },
});
