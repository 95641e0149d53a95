/*
 * Lists the favourite bills in a searchable table, from which each can be paid again or, by
 * private customers, removed. The first function given to `screen` builds the state and the
 * actions, the second renders them. Paying hands the favourite over to the `bill-payments` flow,
 * which finds the biller again by `nickName` and `accountName`. Removing deletes the favourite at
 * the bank and then reads the list once more.
 */
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteFavourite, type Favourite, fetchFavouriteBills } from "../favorites/model";
import { nls as favourites } from "../favorites/texts";
import { nls } from "./texts";

const { favoritesDetails: labels, messages } = favourites.payments;

/** Bill payments that the user has saved as favourites. Only private customers can remove them from the list. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const bills = reading(fetchFavouriteBills);
    return {
      bills,
      isRetail: configuration.userSegment === "RETAIL",
      // `formattedAmount` replaces the favourite's `amount`, so the flow starts from the value
      // that the table shows. The flow accepts a plain number as well as an object with a
      // currency.
      pay: (bill: Favourite) => dashboard.loadComponent("bill-payments", { ...bill, amount: bill.formattedAmount }),
      async remove(bill: Favourite) {
        // The order matters: if the deletion is rejected, neither the success message nor the new
        // read is reached, and the list stays as it was.
        await deleteFavourite(bill);
        showMessages(null, [messages.deleteSuccessMsg], "SUCCESS");
        await bills.read();
      },
    };
  },
  ({ bills, isRetail, pay, remove }) => (
    <SearchBox rows={bills} searchFields={["accountName"]} searchBy={nls.billerName}>
      {(rows) => (
        <Table
          label={nls.title}
          rows={rows}
          empty={labels.nofavorites}
          columns={[
            { key: "accountName", label: nls.billerName },
            { key: "category", label: nls.category },
            { key: "nickName", label: nls.relationshipNumber },
            { key: "formattedAmount", label: nls.amount },
          ]}
          onOpen={canOpen("bill-payments") ? pay : undefined}
          actions={
            isRetail
              ? (bill) => [
                  { label: labels.paynow, onClick: () => pay(bill) },
                  {
                    label: labels.remove,
                    final: true,
                    question: format(messages.deleteFavoriteMsg, { name: bill.accountName }),
                    onClick: () => remove(bill),
                  },
                ]
              : undefined
          }
        />
      )}
    </SearchBox>
  ),
  { heading: nls.title, reads: "bills" },
);
