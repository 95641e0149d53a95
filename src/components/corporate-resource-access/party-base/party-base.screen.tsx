import { observable } from "mobx";
import { fetchOwnParty } from "@/components/account-access-management/model";
import { configuration } from "@/framework/constants/constants";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Party } from "@/framework/elements/api/people/parties";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { AccessModule } from "../access";
import { MappingSummary } from "../mapping-summary-details";
import { nls } from "../resource-access.texts";

const partyBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    isOwn: configuration.userSegment === "CORPADMIN",
    party: null as Party | null,
    choice: observable({ module: "" as AccessModule | "" }),
    async opened() {
      dashboard.headerName = nls.headings.party;
      if (this.isOwn) this.party ??= await fetchOwnParty();
    },
  });

/** Which programs, facilities and lists a company reaches: an administrator of one sees the own company. */
export default screen(partyBase, (vm) => (
  <>
    <FormSection>
      <PartyInput readOnly={vm.isOwn} {...field(vm, "party")} />
    </FormSection>
    {vm.party && <MappingSummary partyId={vm.party.id.value} choice={vm.choice} />}
  </>
));
