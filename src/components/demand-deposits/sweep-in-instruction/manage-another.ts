import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/** A button for the confirmation, which leads back to the links to manage those of another account. */
export const manageAnother: FollowUp = {
  label: confirmTexts.confirm.actions.ManageAnotherAccount,
  opens: "sweep-in-instruction",
  onClick: ({ openTransaction }) => openTransaction("sweep-in-instruction", "demand-deposits", "demandDeposit"),
};
