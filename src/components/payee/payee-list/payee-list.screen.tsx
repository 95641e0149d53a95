/*
 * Shows the payees one per row, whatever group they belong to, on two tabs. The first function
 * starts two readings and holds the chosen tab, and the second draws the page from them. Choosing
 * a tab changes `chosen.tab`, on which the row filter, two column headings and the type column
 * depend. The rows go through the search box to the table, where `actionsOn` gets the payee, the
 * dashboard and the countries.
 */
import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading, rowsFrom } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import { fetchAddressedGroups, type Payee, payeeAccount } from "@/records/payees";
import { AddPayee } from "../add-payee";
import { nls as payees } from "../payee.texts";
import { actionsOn } from "../payee-actions";
import { nls } from "./texts";

const { beneficiaryDetails: labels, tableHeaders: headers, payee: texts } = nls;

const tabs = [
  { id: "accounts", label: labels.accounts },
  { id: "dd", label: labels.dd },
] as const;

/**
 * Without a creator the name itself is returned, so `format` isn't called with nothing to fill in.
 */
const creatorOf = ({ creatorName }: Payee) => creatorName && format(texts.creatorName, creatorName);

/** All payees in a table, with a tab of its own for demand drafts. */
export default screen(
  () => {
    // Two groups with 2 and 3 payees give five rows. A group whose `listPayees` is undefined adds
    // none, thanks to the default.
    const all = reading(async () => (await fetchAddressedGroups()).flatMap(({ listPayees = [] }) => listPayees));
    const countries = reading(() => enumeration("intCountry", "cz/v1"));
    return {
      chosen: observable({ tab: "accounts" as "accounts" | "dd" }),
      countries,
      all,
    };
  },
  ({ chosen, all, countries }, dashboard) => {
    // The row filter compares this flag with whether the payee is a draft: an INTERNAL payee gives
    // false, which matches on the accounts tab and not on the other. The tab is also the key of
    // the search box, so React mounts a new box after a switch and drops the state of the old one.
    const isDraft = chosen.tab === "dd";
    // When this is false, the two last entries of `columns` are `false` instead of column
    // definitions.
    const isCorporate = configuration.userSegment === "CORP";
    return (
      <>
        <AddPayee label={labels.create} />
        <NavBar label={texts.navBarDescription} options={tabs} {...field(chosen, "tab")}>
          <SearchBox
            key={chosen.tab}
            rows={rowsFrom(all, (payees) => payees.filter(({ payeeType }) => (payeeType === "DEMANDDRAFT") === isDraft))}
            searchFields={["payeeName", "nickName"]}
            searchBy={labels.placeholderName}
          >
            {(rows) => (
              <Table
                label={headers.tableHeader}
                rows={rows}
                columns={[
                  {
                    key: "payeeName",
                    label: isDraft ? headers.draftFavour : headers.beneficiaryName,
                    before: (payee) => <Portrait size="sm" name={payee.nickName} picture={payee.contentId} />,
                  },
                  isDraft
                    ? { key: "type", label: headers.draftType, value: ({ demandDraftPayeeType: type = "DOM" }) => payees.drafts[type] }
                    : { key: "type", label: headers.accountType, value: ({ payeeType }) => payees.type[payeeType] },
                  { key: "account", label: isDraft ? payees.payAtCity : headers.accountDetails, value: payeeAccount },
                  { key: "nickName", label: headers.nickName },
                  isCorporate && { key: "createdBy", label: headers.createdBy, value: creatorOf },
                  isCorporate && {
                    key: "accessType",
                    label: texts.availableFor,
                    value: ({ accessType }) => accessType && payees.access[accessType],
                  },
                ]}
                order={{ key: "payeeName" }}
                actions={(payee) => actionsOn(payee, dashboard, countries.value)}
              />
            )}
          </SearchBox>
        </NavBar>
      </>
    );
  },
  { heading: labels.title, reads: ["all", "countries"] },
);
