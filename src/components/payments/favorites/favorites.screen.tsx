/*
 * Lists the saved transfers and lets users repeat them. Private customers get cards to pay or
 * remove, other users a searchable table whose rows open the transfer form, with a button to
 * leave. Both views show the same reading, `favourites`, which `remove` reads again so that the
 * list follows the bank. Which form opens, and what it needs to know, comes from the model.
 */
import { Button } from "@mantine/core";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { FavouriteCards } from "./favourite-cards";
import { deleteFavourite, type Favourite, fetchFavouriteTransfers, formOf, withBank } from "./model";
import { nls } from "./texts";

const { favoritesDetails: labels, messages, tableHeaders: headers } = nls.payments;

/** Transfers that the user has saved as favourites. Only private customers can remove them from the list. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const favourites = reading(fetchFavouriteTransfers);
    return {
      favourites,
      isRetail: configuration.userSegment === "RETAIL",
      // A donation goes straight to its own form, as `again`. Others pass through `withBank`
      // first, which reads the payment behind a domestic transfer to add its bank code and network
      // and returns other kinds unchanged. The form is therefore loaded only after that step, as
      // `transferObject`.
      pay(favourite: Favourite) {
        const form = formOf(favourite);
        if (form === "army-relief") return dashboard.loadNamed(form, { again: favourite });
        return readThen(
          () => withBank(favourite),
          (transferObject) => dashboard.loadNamed(form, { transferObject }),
        );
      },
      // Without a `catch`, a failed deletion skips the success message, reads the list again and
      // then still reaches the caller. The cards rely on this: the confirming question can show
      // the error and be tried again.
      async remove(favourite: Favourite) {
        try {
          await deleteFavourite(favourite);
          showMessages(null, [messages.deleteSuccessMsg], "SUCCESS");
        } finally {
          await favourites.read(); // also after a failure, as it may already have been removed elsewhere
        }
      },
    };
  },
  ({ favourites, isRetail, pay, remove }, dashboard) =>
    isRetail ? (
      <Loaded reading={favourites} empty={labels.nofavorites}>
        {(found) => <FavouriteCards favourites={found} onPay={pay} onRemove={remove} />}
      </Loaded>
    ) : (
      <>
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
              onOpen={canOpen("payments-money-transfer") ? pay : undefined}
            />
          )}
        </SearchBox>
        <Button variant="default" size="md" mt="lg" onClick={() => dashboard.switchModule(true)}>
          {generic.common.cancel}
        </Button>
      </>
    ),
  { heading: labels.title, reads: "favourites" },
);
