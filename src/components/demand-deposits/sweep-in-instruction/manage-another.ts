import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls } from "@/resources/nls/confirm-screen";

/** Leads back to the links of another account. */
export const manageAnother: FollowUp = {
  label: nls.confirm.actions.ManageAnotherAccount,
  opens: "sweep-in-instruction",
  onClick: ({ openTransaction }) => openTransaction("sweep-in-instruction", "demand-deposits", "demandDeposit"),
};
