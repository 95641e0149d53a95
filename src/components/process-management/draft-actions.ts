/*
 * Offers deletion for rows that are drafts and no action for others. The list is passed in first
 * and the row later, so that one call serves a whole table.
 */
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Action } from "@/framework/elements/api/display/action";
import type { CreditProcess } from "@/records/credit-applications";
import { nls as generic } from "@/resources/nls/generic";
import { deleteDraft } from "./applications";
import { nls } from "./loan-application-listing.texts";

type Draft = Pick<CreditProcess, "refId" | "status" | "draftName">;

/** Returns the actions for a draft in a list, apart from opening it. */
export const draftActions =
  <Listed extends Draft>(list: { value: readonly Listed[] | undefined }) =>
  ({ refId, status, draftName }: Draft): (Action | false)[] => {
    // The name that the user gave the draft, or its reference if that is missing or empty.
    const referenceId = draftName || refId;
    return [
      status === "DRAFT" && {
        label: generic.common.delete,
        heading: nls.confirmDelete,
        final: true,
        yes: generic.common.yes,
        question: format(nls.deleteMsg, { referenceId }),
        async onClick() {
          // Must succeed before the rest: if it fails, the draft stays in the list and no
          // confirmation appears.
          await deleteDraft(refId);
          // Replaces the array instead of reading the list again.
          list.value = list.value?.filter((one) => one.refId !== refId);
          showMessages(null, [format(nls.draftDeleteMsg, { referenceId })], "CONFIRMATION");
        },
      },
    ];
  };
