import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls } from "@/resources/nls/confirm-screen";

/** Back to the list of accounts with their nominees. */
export const toNominees = (list = "casa-nominee-list"): FollowUp => ({
  label: nls.confirm.actions.addAnotherNominee,
  onClick: ({ dashboard }) => dashboard.loadNamed(list),
});
