/*
 * Builds a search for printed passwords from parts shared through kit-search, and adds to them.
 * The shared criteria, fields and columns come first, followed by this screen's own filters for
 * status, reference number, party and user, and by two columns for the assignment.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { blankCriteria, kitColumns, kitFields } from "../kit-search";
import { fetchKits, type KitCriteria } from "../kits";
import { nls } from "../pre-print.texts";

const { fieldname: labels } = nls;

/** Lists printed passwords, and the users to whom they are assigned. */
export default searchScreen({
  heading: nls.pageTitle.inquire,
  label: nls.pageTitle.inquire,
  empty: nls.messages.recordNotFound,
  // Each filter bound in the fields needs its key here. An empty status corresponds to the
  // placeholder for all statuses, and the const assertion keeps its type literal.
  initialValues: () => ({ ...blankCriteria(), passwordRefNumber: "", partyId: "", userAllocated: "", status: "" as const }),
  // The first argument is fixed and isn't among the criteria, so no filter on the screen can
  // change it.
  search: (criteria: KitCriteria) => fetchKits("Y", criteria),
  fields: (criteria) => (
    <>
      {kitFields(criteria)}
      <SelectField label={labels.status} placeholder={nls.statusAll} options={optionsOf(nls.statuses)} {...field(criteria, "status")} />
      <TextField label={labels.referenceNo} inputMode="numeric" {...field(criteria, "passwordRefNumber")} />
      <TextField label={labels.partyId} {...field(criteria, "partyId")} />
      <TextField label={labels.userId} autoCapitalize="none" {...field(criteria, "userAllocated")} />
    </>
  ),
  columns: [...kitColumns, { key: "userAllocated", label: labels.userId }, { key: "partyId", label: labels.partyId }],
});
