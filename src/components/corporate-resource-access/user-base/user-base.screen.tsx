import { fetchOwnParty } from "@/components/account-access-management/model";
import { configuration } from "@/framework/constants/constants";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Party } from "@/framework/elements/api/people/parties";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { UserListDetails } from "@/framework/elements/api/people/user-list-details";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../resource-access.texts";

const userBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    isOwn: configuration.userSegment === "CORPADMIN",
    party: null as Party | null,
    async opened() {
      dashboard.headerName = nls.headings.user;
      if (this.isOwn) this.party ??= await fetchOwnParty();
    },
  });

/** The users of a company, of whom each may reach less than the company. */
export default screen(userBase, (vm, dashboard) => (
  <>
    <FormSection>
      <PartyInput readOnly={vm.isOwn} {...field(vm, "party")} />
    </FormSection>
    {vm.party && (
      <UserListDetails
        partyId={vm.party.id.value}
        withAccess={false}
        onChoose={(user) => dashboard.loadComponent("module-search", { party: vm.party!, user })}
      />
    )}
  </>
));
