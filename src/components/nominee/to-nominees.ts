import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/** The list in which an account stands. */
export const listWith = (type?: string, module?: string) =>
  module === "RD" ? "rd-nominee-list" : type === "TRD" ? "td-nominee-list" : "casa-nominee-list";

/** Back to the list of accounts with their nominees. */
export const toNominees = (list: ReturnType<typeof listWith> = "casa-nominee-list"): FollowUp => ({
  label: confirmTexts.confirm.actions.addAnotherNominee,
  opens: list,
});
