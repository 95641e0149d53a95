import { isOffered } from "@/framework/elements/api/links/offered";
import { WayLink } from "@/framework/elements/api/links/way";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "./spend-category.texts";

/** How payments get into a category of the customer's own: the bank sorts them into its own ones only. */
export const MovedByHand = () =>
  isOffered("transaction-list") && (
    <>
      {nls.spendCategory.byHand}{" "}
      <WayLink size="sm" to="transaction-list">
        {menu.menu.groups["transaction-list"]}
      </WayLink>
    </>
  );
