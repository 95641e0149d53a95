/*
 * Defines the screen that searches password policies, as one configuration passed to
 * `searchScreen`. The criteria from `initialValues` are bound to the three fields, and
 * `searchPolicies` does the search. The user types are listed once under `lists` and serve both
 * the selection field and the result column. A found policy opens in the same component that
 * creates new ones.
 */
import { labelsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchUserTypes } from "@/records/roles";
import { searchPolicies } from "../model";
import { nls } from "../password-policy.texts";

const { fieldname: labels } = nls;

export default searchScreen({
  heading: nls.pageTitle.header,
  initialValues: () => ({ pwdPolicyName: "", pwdPolicyDesc: "", enterpriseRole: "" }),
  search: searchPolicies,
  lists: { types: fetchUserTypes },
  fields: (criteria, { types }) => (
    <>
      <TextField label={labels.policyName} {...field(criteria, "pwdPolicyName")} />
      <TextField label={labels.policyDesc} {...field(criteria, "pwdPolicyDesc")} />
      <SelectField label={labels.userType} options={types} {...field(criteria, "enterpriseRole")} />
    </>
  ),
  cancels: true,
  label: nls.header.details,
  empty: nls.message.noRecordFound,
  // The rows have `enterpriseRoles`, whereas the criterion is `enterpriseRole`. The column's
  // labels come from the same list as the field's options.
  columns: ({ types }) => [
    { key: "pwdPolicyName", label: labels.policyName },
    { key: "pwdPolicyDesc", label: labels.policyDesc },
    { key: "enterpriseRoles", label: labels.userType, options: labelsFrom(types) },
  ],
  onOpen({ policyId }, dashboard) {
    dashboard.loadComponent("password-policy-create", { id: policyId });
  },
  creates: "password-policy-create",
});
