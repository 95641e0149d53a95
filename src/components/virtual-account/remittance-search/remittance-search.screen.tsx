/*
 * Searches for remitter IDs by list, customer or ID, and shows the matches in a table. The
 * criteria start out empty, are bound to the four text fields and go to `searchRemitterIds`, which
 * drops the ones left empty. A row opens the view of its remitter ID, to which only the `id` is
 * passed.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { remitterRangeText } from "@/records/remitter-range-text";
import { nls } from "../remittance-search.texts";
import { searchRemitterIds } from "../remitters";

export default searchScreen({
  heading: nls.title,
  above: (
    <PageSection>
      <p>{nls.helpInfo}</p>
    </PageSection>
  ),
  // The keys must match the parameter of `searchRemitterIds` and the names given to `field` below.
  // Empty strings count as not entered, and `atLeastOne` holds the message for a search without
  // any criterion.
  initialValues: () => ({ remitterListId: "", realCustomerNo: "", remitterListName: "", remitterId: "" }),
  search: searchRemitterIds,
  atLeastOne: { heading: nls.searchError, text: nls.searchErrorMessage },
  fields: (criteria) => (
    <>
      <TextField label={nls.searchRemittanceListID} {...field(criteria, "remitterListId")} />
      <TextField label={nls.searchRealCustomerNo} {...field(criteria, "realCustomerNo")} />
      <TextField label={nls.searchRemittanceListName} {...field(criteria, "remitterListName")} />
      <TextField label={nls.searchRemittanceID} {...field(criteria, "remitterId")} />
    </>
  ),
  label: nls.tableHeader,
  columns: [
    { key: "ids", label: nls.remittanceID, value: remitterRangeText },
    { key: "list", label: nls.remittanceListIDName, value: ({ remitterListId, remitterListName }) => [remitterListName, remitterListId] },
    { key: "validFrom", label: nls.validFrom },
    { key: "validTo", label: nls.validTo },
    { key: "realCustomerNo", label: nls.realAccountNo },
    { key: "status", label: nls.status, options: optionsOf(nls, ["active", "close", "inactive"]) },
  ],
  // The view reads the record again by this `id`, so it doesn't depend on the values in the table.
  onOpen: ({ id }, dashboard) => {
    dashboard.loadComponent("remittance-view", { id });
  },
  creates: "virtual-identifiers-create",
});
