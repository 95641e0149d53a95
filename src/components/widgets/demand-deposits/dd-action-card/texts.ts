import { bundle } from "@/framework/nls";

export const nls = bundle("dd-action-card", {
  demandDeposit: { calculator: { title: "Forex Calculator", imgDesc: "Forex Calculator" } },
});
