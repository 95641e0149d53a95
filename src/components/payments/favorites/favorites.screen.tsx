import { format } from "@/framework/base-models/formatters";
import { showMessages } from "@/framework/base-models/messages";
import { configuration } from "@/framework/constants/constants";
import { reading } from "@/framework/elements/api/calls/reading";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteFavourite, type Favourite, getFavoritesDetails } from "./model";
import { nls } from "./texts";

const { favoritesDetails: labels, messages, tableHeaders: headers } = nls.payments;

/** Transfers that the user makes again and again. Private customers may take them off the list. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const favourites = reading(getFavoritesDetails);
    return {
      favourites,
      isRetail: configuration.userSegment === "RETAIL",
      opened() {
        dashboard.headerName = labels.title;
        favourites.read();
      },
      pay: (favourite: Favourite) => dashboard.loadNamed("payments-money-transfer", { transferObject: favourite }),
      async remove(favourite: Favourite) {
        await deleteFavourite(favourite);
        showMessages(null, [messages.deleteSuccessMsg], "SUCCESS");
        await favourites.read();
      },
    };
  },
  ({ favourites, isRetail, pay, remove }) => (
    <SearchBox rows={favourites} searchFields={["accountName"]} searchBy={headers.payeeName}>
      {(rows) => (
        <Table
          label={labels.tableheader}
          rows={rows}
          empty={labels.nofavorites}
          columns={[
            { key: "accountName", label: headers.payeeName, before: ({ accountName = "" }) => <Portrait name={accountName} /> },
            { key: "paymentType", label: headers.transactionType },
            { key: "displayValue", label: headers.paymentDetails },
            { key: "nickName", label: headers.nickName },
            { key: "formattedAmount", label: headers.amount },
          ]}
          onOpen={pay}
          actions={
            isRetail
              ? (favourite) => [
                  { label: labels.paynow, onClick: () => pay(favourite) },
                  {
                    label: labels.remove,
                    question: format(messages.deleteFavoriteMsg, { name: favourite.accountName }),
                    onClick: () => remove(favourite),
                  },
                ]
              : undefined
          }
        />
      )}
    </SearchBox>
  ),
);
