import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import { fetchPayeeGroups, type PayeeGroup, type PayeeType } from "@/records/payees";
import { AddPayee } from "../add-payee";
import { nls } from "./texts";

/** Returns a function that counts a group's payees of these types. Null instead of 0 keeps the table's cell empty. */
const count =
  (...types: PayeeType[]) =>
  ({ listPayees }: PayeeGroup) =>
    (listPayees ?? []).filter(({ payeeType }) => types.includes(payeeType)).length || null;

/**
 * Adds the names of all payees to a group, so that the search finds it by them. The group itself only has the short name of its first
 * payee.
 */
const named = (group: PayeeGroup) => ({
  ...group,
  payeeNames: group.listPayees?.flatMap(({ payeeName, nickName }) => [payeeName, nickName]),
});

/** The people and companies that the user pays, with all ways to pay each of them. */
export default screen(
  () => {
    const groups = reading(async () => (await fetchPayeeGroups()).map(named));
    const countries = reading(() => enumeration("intCountry", "cz/v1"));
    return {
      groups,
      countries,
    };
  },
  ({ groups, countries }) => (
    <>
      <AddPayee label={nls.addNew} />
      <SearchBox rows={groups} searchFields={["name", "payeeNames"]} searchBy={nls.search}>
        {(rows) => (
          <Table
            label={nls.beneficiaries}
            rows={rows}
            empty={nls.none}
            columns={[
              {
                key: "name",
                label: nls.beneficiary,
                before: ({ name, contentId }) => <Portrait size="sm" name={name} picture={contentId} />,
              },
              { key: "accounts", label: nls.accounts, value: count("INTERNAL", "DOMESTIC", "INTERNATIONAL") },
              { key: "peerToPeer", label: nls.peerToPeer, value: count("PEERTOPEER") },
              { key: "drafts", label: nls.drafts, value: count("DEMANDDRAFT") },
            ]}
            details={(group) => <Component name="payee-sub-list" params={{ group, countries: countries.value }} />}
          />
        )}
      </SearchBox>
    </>
  ),
  { reads: ["groups", "countries"] },
);
