/*
 * Lists the debtors in a searchable table with actions for asking one for money, editing it and
 * deleting it. The rows come from `fetchDebtors`, go through the search box, which matches them by
 * name or nickname, and reach the table as `rows`. Opening a row, or asking for money, passes only
 * the debtor's id to the next screen. Editing passes the whole record and therefore reads it
 * first.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as debtorTexts } from "../debtor.texts";
import { deleteDebtor, fetchDebtor, fetchDebtors } from "../debtors";
import { nls } from "./texts";

const { labels, message, addnewdebtors } = nls.debtors;

/** Lists the people and companies that the customer can ask for money. */
export default screen(
  () => ({
    debtors: reading(fetchDebtors),
  }),
  ({ debtors }, dashboard) => (
    <>
      <SearchBox rows={debtors} searchFields={["debtorName", "nickName"]} searchBy={labels.searchBy}>
        {(rows) => (
          <Table
            label={labels.header}
            rows={rows}
            empty={labels.none}
            columns={[
              {
                key: "nickName",
                label: debtorTexts.debtors.nickname,
                // The cell shows the nickname, but the portrait gets the debtor's full name.
                // `contentId` is optional, so `picture` is undefined for a debtor without one.
                before: ({ debtorName, contentId }) => <Portrait name={debtorName} picture={contentId} />,
              },
              { key: "debtorName", label: debtorTexts.debtors.debtorName },
              { key: "iban", label: labels.iban },
              { key: "bankCode", label: labels.biccode },
            ]}
            onOpen={(debtor) => dashboard.loadComponent("debtor-details", { debtorId: debtor.id })}
            actions={(debtor) => [
              {
                label: labels.requestmoney,
                onClick: toScreen(dashboard, "debtor-money-request", { debtorId: debtor.id }),
              },
              {
                label: generic.common.edit,
                opens: "debtor",
                // A row has no `accountName`, because the list is typed without it. The edit
                // screen gets a whole `Debtor`, so the record is read by its id and the screen
                // opens with the result. Passing the row itself would leave that field out.
                onClick: () =>
                  readThen(
                    () => fetchDebtor(debtor.id),
                    (whole) => dashboard.loadComponent("debtor", { debtor: whole }),
                  ),
              },
              {
                label: labels.deleteDebtor,
                final: true,
                question: format(message.delete, { name: debtor.nickName }),
                transactionName: labels.deleteDebtor,
                messages: { AUTO_AUTH: `${debtor.nickName}${message.deleted}` },
                // Returns the promise, so that the caller can wait for the answer and learn of a
                // failure.
                onClick: (): Promise<Answer> => deleteDebtor(debtor.id),
              },
            ]}
          />
        )}
      </SearchBox>
      <ScreenButton mt="lg" size="md" to="add-new-debtor">
        {addnewdebtors}
      </ScreenButton>
    </>
  ),
  { heading: debtorTexts.debtors.managedebtor_header, reads: "debtors" },
);
