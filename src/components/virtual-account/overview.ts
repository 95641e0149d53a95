import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls } from "./create-move-money.texts";

/** Leads from a confirm screen to the module's overview. */
export const overview: FollowUp = {
  label: nls.goToOverview,
  onClick: ({ dashboard }) => dashboard.switchModule("virtual-account-management"),
};
