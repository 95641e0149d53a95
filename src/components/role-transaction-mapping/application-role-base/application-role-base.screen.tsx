/*
 * Searches the application roles by name and user type and lists what it finds in one table for
 * each user type, under a tab for each access type. The form edits `criteria`, `search` reads
 * `roles` with a copy of them, and the tables take their rows from that single result through
 * `rolesOf`, so changing the tab sends no new request. Opening a row leads to the role's own
 * screen, and the button beside the search leads to the creation of a role.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { dropBlanks } from "@/framework/elements/api/fields/drop-blanks";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { type AccessType, type ApplicationRole, fetchApplicationRoles, fetchUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../authorization.texts";

const texts = nls.common;

const tabs = [
  { id: "INT", label: texts.menu.internal },
  { id: "EXT", label: texts.menu.external },
] as const;

/**
 * The sections appear in this order. The first entry of each pair has to be lowercase, because
 * `rolesOf` compares it with a lowercased value. A role with a user type that isn't listed here
 * appears in no section.
 */
const userTypes: [enterpriseRole: string, name: string][] = [
  ["administrator", nls.header.admin],
  ["corporateuser", nls.header.corporate],
  ["retailuser", nls.header.retail],
];

const applicationRoleBase = () =>
  viewModel({
    criteria: observable({ applicationRoleName: "", enterpriseRole: "" }),
    userTypes: reading(fetchUserTypes),
    roles: reading(fetchApplicationRoles),
    tab: "INT" as AccessType,
    opened() {
      this.userTypes.readOnce();
      // Before the first search there is no result to refresh, so nothing is requested until the
      // user submits the form.
      if (this.roles.value) this.roles.retry(); // one of them may just have been changed
    },
    async search() {
      // This has to come before the criteria are copied for the request, so that the copy has them
      // as `dropBlanks` leaves them.
      dropBlanks(this.criteria);
      this.roles.clear();
      // The copy keeps the request's criteria apart from the observable ones, which the user can
      // go on editing. The wait is needed because the choice of the tab below depends on the new
      // roles.
      await this.roles.read({ ...this.criteria });
      // A tab counts as having results only if one of its sections has a row, so roles of unlisted
      // user types don't count.
      const hasFound = (tab: AccessType) => userTypes.some(([enterpriseRole]) => this.rolesOf(enterpriseRole, tab).length);
      // Moves to a tab with results if the current one has none. For example, if "INT" is open and
      // the search finds just one external retail role, "EXT" opens. If neither tab has a row, the
      // current one stays and its tables are empty.
      if (!hasFound(this.tab)) this.tab = tabs.find(({ id }) => hasFound(id))?.id ?? this.tab;
    },
    rolesOf(enterpriseRole: string, tab: AccessType): ApplicationRole[] {
      // Only the role's user type is lowercased: "RetailUser" is found for "retailuser". A role
      // without a user type matches no section. The access type has to match exactly.
      const isFound = (role: ApplicationRole) => role.enterpriseRole?.toLowerCase() === enterpriseRole && role.accessPointType === tab;
      return this.roles.value?.filter(isFound) ?? [];
    },
  });

/** Searches for application roles. The results are grouped by access type and user type. */
export default screen(
  applicationRoleBase,
  (vm, dashboard) => (
    <>
      <FormPage
        submit={generic.common.search}
        onSubmit={vm.search}
        onCancel={null}
        more={
          <ScreenButton variant="default" size="md" to="application-role-create">
            {generic.common.create}
          </ScreenButton>
        }
      >
        <FormSection>
          <TextField label={texts.appRoleName} {...field(vm.criteria, "applicationRoleName")} />
          <SelectField label={texts.userType} options={vm.userTypes} {...field(vm.criteria, "enterpriseRole")} />
        </FormSection>
      </FormPage>
      <Results reading={vm.roles}>
        <NavBar label={texts.accessType} options={tabs} {...field(vm, "tab")}>
          <Loaded reading={vm.roles}>
            {() =>
              userTypes.map(([enterpriseRole, name]) => (
                <PageSection key={`${vm.tab} ${enterpriseRole}`} heading={name}>
                  <Table
                    label={name}
                    empty={texts.noRecord}
                    rows={vm.rolesOf(enterpriseRole, vm.tab)}
                    onOpen={({ applicationRoleId }: ApplicationRole) =>
                      dashboard.loadComponent("application-role-read", { appRoleId: applicationRoleId! })
                    }
                    columns={[
                      { key: "applicationRoleName", label: texts.appRoleName },
                      { key: "applicationRoleDescription", label: texts.desc },
                    ]}
                  />
                </PageSection>
              ))
            }
          </Loaded>
        </NavBar>
      </Results>
    </>
  ),
  { heading: texts.roleTransactionMapping },
);
