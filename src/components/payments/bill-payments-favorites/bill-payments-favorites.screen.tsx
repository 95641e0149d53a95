import { deleteFavourite, type Favourite, fetchFavouriteBills } from "@/components/payments/favorites/model";
import { nls as favourites } from "@/components/payments/favorites/texts";
import { format } from "@/framework/base-models/formatters";
import { showMessages } from "@/framework/base-models/messages";
import { mayOpen } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import { reading } from "@/framework/elements/api/calls/reading";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const { favoritesDetails: labels, messages } = favourites.payments;

/** Bills that the user pays again and again. Private customers may take them off the list. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const bills = reading(fetchFavouriteBills);
    return {
      bills,
      isRetail: configuration.userSegment === "RETAIL",
      opened() {
        dashboard.headerName = nls.title;
        bills.read();
      },
      pay: (bill: Favourite) => dashboard.loadComponent("bill-payments", { ...bill, amount: bill.formattedAmount }),
      async remove(bill: Favourite) {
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
          onOpen={mayOpen("bill-payments") ? pay : undefined}
          actions={
            isRetail
              ? (bill) => [
                  { label: labels.paynow, onClick: () => pay(bill) },
                  {
                    label: labels.remove,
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
);
