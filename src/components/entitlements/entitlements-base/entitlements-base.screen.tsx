/*
 * Shows a search page for enterprise roles, by name and description. The criteria are observable,
 * so that the fields can write to them, and the results come from a reading of searchRoles.
 * Opening a result passes its ID to the role form, which then loads that role; creating one leads
 * to the same form.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../enterprise-role.texts";
import { searchRoles } from "../enterprise-roles";

const texts = nls.fieldname;

const entitlementsBase = () =>
  viewModel({
    criteria: observable({ name: "", description: "" }),
    roles: reading(searchRoles),
    // On a first visit no results exist yet, so nothing is searched before the user asks for it.
    opened() {
      if (this.roles.value) this.roles.retry(); // one of them may just have been changed
    },
  });

/** Searches the types of users to which application roles belong. */
export default screen(
  entitlementsBase,
  (vm, dashboard) => (
    <SearchPage
      criteria={vm.criteria}
      results={vm.roles}
      cancels
      creates="enterprise-role-create"
      label={nls.roleDetails}
      onOpen={({ enterpriseRoleId: id }) => dashboard.loadComponent("enterprise-role-create", { id })}
      columns={[
        { key: "enterpriseRoleName", label: texts.roleName },
        { key: "description", label: texts.roleDescription },
      ]}
    >
      <TextField label={texts.roleName} {...field(vm.criteria, "name")} />
      <TextField label={texts.roleDescription} {...field(vm.criteria, "description")} />
    </SearchPage>
  ),
  { heading: nls.header },
);
