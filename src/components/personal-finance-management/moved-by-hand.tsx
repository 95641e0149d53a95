import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "./spend-category.texts";

/** Explains how payments get into the customer's own categories. The bank only sorts payments into its categories. */
export const MovedByHand = () =>
  canOpen("transaction-list") && (
    <>
      {nls.spendCategory.byHand}{" "}
      <ScreenLink size="sm" to="transaction-list">
        {menu.menu.groups["transaction-list"]}
      </ScreenLink>
    </>
  );
