/*
 * Holds the texts of the card for the forex calculator.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dd-action-card", {
  demandDeposit: { calculator: { title: "Forex Calculator", imgDesc: "Forex Calculator" } },
});
