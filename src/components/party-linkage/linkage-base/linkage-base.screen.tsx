/*
 * Shows the parties linked to a chosen parent party and leads on to creating or editing that list.
 * Choosing a party starts a read of its preferences and relations, and the outcome decides what
 * appears: the list with a button, or a message that no party can be linked. The button passes the
 * linkage that was read on to the next component, which starts from it.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { AdministeredParty } from "@/components/account-access-management/administered-party";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { fetchPartyPreferences } from "@/records/party-preferences";
import { nls as generic } from "@/resources/nls/generic";
import { fetchRelations, type Linkage } from "../linkages";
import { LinkedParties } from "../linked-parties";
import { nls } from "../party-linkage.texts";

/** Returns null if the parent party has no preferences: no party can be linked to it then. */
async function read({ id, personalDetails }: Party): Promise<Linkage | null> {
  // Neither call needs the other's result, so they run at the same time. If one fails, the whole
  // read fails.
  const [preference, relations] = await Promise.all([fetchPartyPreferences(id.value), fetchRelations(id.value)]);
  // Null is a valid result, not a failure: the page then shows a message in place of the list and
  // its button.
  if (!preference) return null;
  return {
    partyId: id.value,
    partyName: personalDetails.fullName,
    partyToPartyRelationship: [...relations],
    isNew: !relations.length,
  };
}

const linkageBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    party: null as Party | null,
    linkage: reading(read),

    opened() {
      // On the first opening no party is chosen yet, so this only clears the reading.
      this.chosen(this.party); // the list may just have been changed
    },
    // Without a party the reading is cleared, so that the linkage of the previous party doesn't
    // remain.
    chosen(party: Party | null) {
      if (party) this.linkage.read(party);
      else this.linkage.clear();
    },
    // An empty list counts as new, so a parent party whose last link was removed gets the create
    // component again.
    edit: (linkage: Linkage) => dashboard.loadComponent(linkage.isNew ? "create-linkage" : "linkage-update", { linkage }),
  });

/** The parties that are linked to a parent party. A company's administrator sees only those of the own company. */
export default screen(
  linkageBase,
  (vm) => (
    <>
      <FormSection>
        <AdministeredParty {...field(vm, "party", vm.chosen)} />
      </FormSection>
      {vm.party && (
        <Loaded reading={vm.linkage}>
          {(linkage) =>
            linkage ? (
              <PageSection
                heading={nls.headers.linkedparties}
                aside={
                  <Button variant="light" onClick={() => vm.edit(linkage)}>
                    {linkage.isNew ? generic.common.create : generic.common.edit}
                  </Button>
                }
              >
                <LinkedParties parties={linkage.partyToPartyRelationship} />
              </PageSection>
            ) : (
              <PageSection>{nls.errors.partyPreferenceCheck}</PageSection>
            )
          }
        </Loaded>
      )}
    </>
  ),
  { heading: nls.headers.name },
);
