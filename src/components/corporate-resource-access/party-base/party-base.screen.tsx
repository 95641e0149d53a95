/*
 * Lets a party be selected and then shows the summary of its own access. AdministeredParty and
 * BackToParties are bound to the same party field, and everything below the selection appears only
 * while that field is set. No userId is passed on, which makes the summary about the party itself.
 */
import { observable } from "mobx";
import { AdministeredParty, BackToParties } from "@/components/account-access-management/administered-party";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import type { AccessModule } from "../access";
import { MappingSummary } from "../mapping-summary-details";
import { nls } from "../resource-access.texts";

/**
 * The choice is kept beside the party, so a module once chosen stays chosen when another party is
 * selected.
 */
const partyBase = () =>
  viewModel({
    party: null as Party | null,
    choice: observable({ module: "" as AccessModule | "" }),
  });

/** A company's access to programs, facilities and remitter lists. A company's administrators see their own company. */
export default screen(
  partyBase,
  (vm) => (
    <>
      <FormSection>
        <AdministeredParty {...field(vm, "party")} />
      </FormSection>
      {vm.party && <MappingSummary partyId={vm.party.id.value} choice={vm.choice} />}
      {vm.party && <BackToParties {...field(vm, "party")} />}
    </>
  ),
  { heading: nls.headings.party },
);
