import { format } from "@/framework/base-models/formatters";
import { showMessages } from "@/framework/base-models/messages";
import type { Action } from "@/framework/elements/api/display/action";
import { nls as generic } from "@/resources/nls/generic";
import { deleteDraft } from "./applications";
import { nls } from "./loan-application-listing.texts";

/** What can be done with a draft in a list of applications, beside going on with it. */
export const draftActions =
  (onGone: () => unknown) =>
  ({ refId, status, draftName }: { refId: string; status: string; draftName?: string }): (Action | false)[] => {
    const referenceId = draftName || refId;
    return [
      status === "DRAFT" && {
        label: generic.common.delete,
        heading: nls.confirmDelete,
        question: format(nls.deleteMsg, { referenceId }),
        async onClick() {
          await deleteDraft(refId);
          onGone();
          showMessages(null, [format(nls.draftDeleteMsg, { referenceId })], "CONFIRMATION");
        },
      },
    ];
  };
