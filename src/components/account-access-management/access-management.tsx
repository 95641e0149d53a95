/*
 * Builds one screen in two variants that share the choice of a party. Choosing one sets vm.party
 * and calls chosen. For parties, this reads the mappings, which are then shown as a summary; for
 * users, the party's users are listed and choosing one opens that user's summary. BackToParties is
 * bound to the same field as the choice itself.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { UserListDetails } from "@/framework/elements/api/people/user-list-details";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { AdministeredParty, BackToParties } from "./administered-party";
import { levelName } from "./levels";
import { fetchMappings } from "./mappings";
import { AccessSummary } from "./summary";

/**
 * Creates the screen on which an administrator chooses the party whose access to accounts is managed or, with `forUsers`, the party whose
 * users' access is.
 */
export const accessManagement = (forUsers: boolean) =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        party: null as Party | null,
        mappings: reading(fetchMappings),

        opened() {
          // No party is chosen yet, so a placeholder subject is passed. The variants differ only
          // in whether it has a userId.
          dashboard.headerName = levelName({ partyId: "", userId: forUsers ? "any" : undefined });
          this.chosen(this.party); // the mappings may have changed on another screen
        },
        chosen(party: Party | null) {
          // Without a party the mappings are cleared, so those of the previous one don't linger.
          // The variant for users reads none because it doesn't show them.
          if (!party) this.mappings.clear();
          else if (!forUsers) this.mappings.read({ partyId: party.id.value });
        },
      }),
    (vm, dashboard) => (
      <>
        <FormSection>
          <AdministeredParty {...field(vm, "party", vm.chosen)} />
        </FormSection>
        {vm.party &&
          (forUsers ? (
            <UserListDetails
              partyId={vm.party.id.value}
              capitalsFirst
              onChoose={({ username }) => dashboard.loadComponent("user-access-summary", { partyId: vm.party!.id.value, userId: username })}
            />
          ) : (
            <Loaded reading={vm.mappings}>{(mappings) => <AccessSummary mappings={mappings} />}</Loaded>
          ))}
        {vm.party && <BackToParties {...field(vm, "party", vm.chosen)} />}
      </>
    ),
  );
