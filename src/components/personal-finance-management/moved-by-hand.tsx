import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "./spend-category.texts";

/** How payments get into a category of the customer's own: the bank sorts them into its own ones only. */
export const MovedByHand = () =>
  canOpen("transaction-list") && (
    <>
      {nls.spendCategory.byHand}{" "}
      <ScreenLink size="sm" to="transaction-list">
        {menu.menu.groups["transaction-list"]}
      </ScreenLink>
    </>
  );
