import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { type Criteria, searchPolicies } from "../model";
import { nls } from "../password-policy.texts";
import { fetchUserGroupOptions } from "../user-types";

const search = ({ dashboard }: ComponentParams) => ({
  criteria: observable<Criteria>({ pwdPolicyName: "", pwdPolicyDesc: "", enterpriseRole: "" }),
  types: reading(fetchUserGroupOptions),
  policies: reading(searchPolicies),
  opened() {
    dashboard.headerName = nls.pageTitle.header;
    this.types.read();
    if (this.policies.value) this.policies.retry();
  },
  open: (id?: string | null) => dashboard.loadComponent("password-policy-create", { id }),
});

export default screen(search, ({ criteria, types, policies, open }) => (
  <SearchPage
    label={nls.header.details}
    criteria={criteria}
    results={policies}
    onCreate={() => open()}
    onOpen={({ policyId }) => open(policyId)}
    empty={nls.message.noRecordFound}
    columns={[
      { key: "pwdPolicyName", label: nls.fieldname.policyName },
      { key: "pwdPolicyDesc", label: nls.fieldname.policyDesc },
      { key: "enterpriseRoles", label: nls.fieldname.userType, options: types.value },
    ]}
  >
    <TextField label={nls.fieldname.policyName} {...field(criteria, "pwdPolicyName")} />
    <TextField label={nls.fieldname.policyDesc} {...field(criteria, "pwdPolicyDesc")} />
    <SelectField label={nls.fieldname.userType} options={types.value} source={types} {...field(criteria, "enterpriseRole")} />
  </SearchPage>
));
