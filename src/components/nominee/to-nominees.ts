import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/** Returns the name of the list that contains accounts of this type. */
export const listWith = (type?: string, module?: string) =>
  module === "RD" ? "rd-nominee-list" : type === "TRD" ? "td-nominee-list" : "casa-nominee-list";

/** A button for the confirmation that leads back to the list of accounts with their nominees. */
export const toNominees = (list: ReturnType<typeof listWith> = "casa-nominee-list"): FollowUp => ({
  label: confirmTexts.confirm.actions.addAnotherNominee,
  opens: list,
});
