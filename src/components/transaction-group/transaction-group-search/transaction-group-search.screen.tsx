/*
 * Searches for transaction groups by code or description and lists them with their number of
 * transactions. The criteria go to fetchTaskGroups, and opening a result or creating a group leads
 * to the transaction-group-create flow. The count reads the length of taskDTOs, so the search has
 * to give a list even for a group without transactions.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchTaskGroups } from "@/records/tasks";
import { nls } from "../transaction-group.texts";

const texts = nls.fieldname;

export default searchScreen({
  heading: nls.headers.transactiongroupheader,
  above: (
    <>
      <PageSection heading={texts.createHeader}>
        <p>{texts.createMessage}</p>
      </PageSection>
      <PageSection heading={texts.createInfoHeader}>
        <p>{texts.createInfoMessage}</p>
      </PageSection>
    </>
  ),
  // The keys have to match the names bound in fields below.
  initialValues: () => ({ name: "", description: "" }),
  search: fetchTaskGroups,
  atLeastOne: texts.noDescription,
  fields: (criteria) => (
    <>
      <TextField label={texts.transactionGroupCode} {...field(criteria, "name")} />
      <TextField label={texts.transactionGroupDesc} {...field(criteria, "description")} />
    </>
  ),
  label: texts.transactionGroupList,
  columns: [
    { key: "name", label: texts.transactionGroupCode },
    { key: "description", label: texts.transactionGroupDesc },
    { key: "count", label: texts.transactionsCount, value: ({ taskDTOs }) => taskDTOs.length },
  ],
  // The flow reads the group again by this id, so the row itself isn't handed over.
  onOpen: ({ id }, dashboard) => {
    dashboard.loadComponent("transaction-group-create", { id });
  },
  creates: "transaction-group-create",
});
