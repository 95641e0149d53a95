import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls } from "@/resources/nls/confirm-screen";

/** The list in which an account stands. */
export const listWith = (type?: string, module?: string): string =>
  module === "RD" ? "rd-nominee-list" : type === "TRD" ? "td-nominee-list" : "casa-nominee-list";

/** Back to the list of accounts with their nominees. */
export const toNominees = (list = "casa-nominee-list"): FollowUp => ({
  label: nls.confirm.actions.addAnotherNominee,
  onClick: ({ dashboard }) => dashboard.loadNamed(list),
});
