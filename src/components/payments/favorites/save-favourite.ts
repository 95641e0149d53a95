import { showMessages } from "@/base-models/messages";
import { askUser } from "@/base-models/questions";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as common } from "@/resources/nls/payments-common";
import { addFavourite } from "../payments";

/** Offers to save the payment that was just made as a favourite. False if it has no reference number. */
export const saveFavourite = (reference: string | undefined): FollowUp | false =>
  !!reference && {
    label: confirmTexts.confirm.actions.favorite,
    async onClick() {
      if (!(await askUser(confirmTexts.confirm.actions.favorite, common.favourite.favoriteConfirm))) return;
      await addFavourite(reference);
      showMessages(null, [common.favourite.favoriteSuccess], "SUCCESS");
    },
  };
