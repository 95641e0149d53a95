import { AdministeredParty } from "@/components/account-access-management/administered-party";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { UserListDetails } from "@/framework/elements/api/people/user-list-details";
import { screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls } from "../resource-access.texts";

const userBase = () =>
  viewModel({
    party: null as Party | null,
  });

/** The users of a company, of whom each may reach less than the company. */
export default screen(
  userBase,
  (vm, dashboard) => (
    <>
      <FormSection>
        <AdministeredParty {...field(vm, "party")} />
      </FormSection>
      {vm.party && (
        <UserListDetails
          partyId={vm.party.id.value}
          withAccess={false}
          onChoose={(user) => dashboard.loadComponent("module-search", { party: vm.party!, user })}
        />
      )}
    </>
  ),
  { heading: nls.headings.user },
);
