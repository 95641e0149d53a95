/*
 * Lets a party be selected, lists its users and opens the module search for the one that is
 * chosen. The party is handed over together with the user, so the next screen can show both
 * without reading them.
 */
import { AdministeredParty, BackToParties } from "@/components/account-access-management/administered-party";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls } from "../resource-access.texts";
import { UserList } from "../user-list-resource-access";

/**
 * Until a party is set, there is no list. The list has the party's ID as its key, so another party
 * gets a new list.
 */
const userBase = () =>
  viewModel({
    party: null as Party | null,
  });

/** The users of a company, to set up what each can access. */
export default screen(
  userBase,
  (vm, dashboard) => (
    <>
      <FormSection>
        <AdministeredParty {...field(vm, "party")} />
      </FormSection>
      {vm.party && (
        <UserList
          key={vm.party.id.value}
          partyId={vm.party.id.value}
          onChoose={(user) => dashboard.loadComponent("module-search", { party: vm.party!, user })}
        />
      )}
      {vm.party && <BackToParties {...field(vm, "party")} />}
    </>
  ),
  { heading: nls.headings.user },
);
