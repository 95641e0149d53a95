/*
 * Finds a company's preferences and leads on to the forms that create or change them. Choosing a
 * party runs search(), which reads into `found`; the page then shows the record or, if the reading
 * gave null, offers to create one. Each result holds the preferences twice: as they go to the
 * form, and with the limit packages added for display.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchParty, type Party } from "@/records/parties";
import { fetchPartyPreferences, type PartyPreferences } from "@/records/party-preferences";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../customer-preference.texts";
import { LimitPlaces, preferenceRows } from "../preference-details";
import { packagesOf } from "../preferences";

async function read({ id: partyId, personalDetails }: Party) {
  const found = await fetchPartyPreferences(partyId.value);
  // Null is a result here, not a failure: it makes the page offer to create preferences.
  if (!found) return null;
  // An empty name also falls back to the party's full name, which ?? wouldn't do.
  const preferences = { ...found, partyId, partyName: found.partyName || personalDetails.fullName };
  // The packages are added to the displayed copy only, so edit() passes the preferences on without
  // them.
  return { preferences, shown: { ...preferences, packages: await packagesOf(preferences) } };
}

/** If a company's access rights have led here, the company is already chosen. */
const preferenceBase = ({ dashboard, params }: ComponentParams<{ partyId?: string }>) =>
  viewModel({
    party: null as Party | null,
    found: reading(read),

    isBegun: false,

    // The company from the parameters is fetched only until this has succeeded once, so a party
    // that was chosen or cleared later isn't replaced when the screen opens again. If fetching
    // fails, isBegun stays false and the next opening tries again.
    async opened() {
      if (params.partyId && !this.isBegun) this.party = await fetchParty(params.partyId);
      this.isBegun = true;
      return this.search(); // the preferences may just have been changed
    },
    // Without a party there is nothing to read, so the previous company's result is dropped.
    search() {
      if (this.party) return this.found.read(this.party);
      this.found.clear();
    },
    clear() {
      this.party = null;
      this.search();
    },
    // A new record starts with just the party's ID and name; the form asks for the rest.
    create({ id, personalDetails }: Party) {
      const preferences = { partyId: id, partyName: personalDetails.fullName };
      return dashboard.loadComponent("create-customer-preference", { preferences });
    },
    edit: (preferences: PartyPreferences) => dashboard.loadComponent("modify-customer-preference", { preferences }),
  });

/** Shows a company's preferences, or offers to create them. */
export default screen(
  preferenceBase,
  (vm) => (
    <>
      <FormSection help={nls.info.searchInfoMessage}>
        <PartyInput {...field(vm, "party", vm.search)} />
      </FormSection>
      {vm.party && (
        <Loaded reading={vm.found}>
          {(found) =>
            found ? (
              <RecordPage rows={preferenceRows(found.shown)} onEdit={() => vm.edit(found.preferences)}>
                <LimitPlaces packages={found.shown.packages} />
              </RecordPage>
            ) : (
              <EmptyState title={nls.headings.cpNotExist}>
                <Group justify="center">
                  <Button onClick={() => vm.create(vm.party!)}>{generic.common.yes}</Button>
                  <Button variant="default" onClick={() => vm.clear()}>
                    {generic.common.no}
                  </Button>
                </Group>
              </EmptyState>
            )
          }
        </Loaded>
      )}
    </>
  ),
  { heading: nls.headings.partyPreferences },
);
