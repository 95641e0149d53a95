/*
 * Edits the list of linked parties within the linkage flow. A search finds a party, which is added
 * only after its obstacles have been checked, and each row has an action that removes it. Both
 * changes go through the same form field, which replaces the list with a new array. The search
 * terms are kept apart from the linkage, so they never become part of what is sent.
 */
import { Input } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { showMessages } from "@/base-models/messages";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { useField } from "@/framework/elements/api/fields/use-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartySearch } from "@/framework/elements/api/people/party-search";
import { isPlaceName } from "@/framework/elements/api/places/place-name";
import { fetchParties, type Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { hasAccess, type Linkage, obstacleTo, type Relation } from "./linkages";
import { LinkedParties } from "./linked-parties";
import { nls } from "./party-linkage.texts";

const { common, errors, fieldname: labels, headers } = nls;

interface Props {
  /**
   * The values being entered. Its list changes as parties are added and removed, while known stays
   * the same.
   */
  linkage: Linkage;
  /** The parties that are already linked at the bank. */
  known: readonly Relation[];
}

/** Adds linked parties to a parent party, and removes them. */
export const LinkageFields = observer(({ linkage, known }: Props) => {
  // Created once by the initializer, so the search terms survive a new render.
  const [wanted] = useState(() => observable({ id: "", name: "" }));
  // Only a new linkage needs at least one party. An existing list may be emptied, which is how the
  // last link is removed.
  const { value, change, control } = useField<Relation[]>({
    label: headers.linkedparties,
    required: linkage.isNew && errors.emptyPartyCheck,
    ...field(linkage, "partyToPartyRelationship"),
  });
  const linked = value ?? [];
  /** Returns the current list, which may have changed while the bank was asked about a party. */
  const present = () => linkage.partyToPartyRelationship;

  // The checks can take a call to the bank, so the list is read again through present() after the
  // wait. Using linked here would lose a party that was added or removed in the meantime.
  const add = async (party: Party) => {
    const obstacle = await obstacleTo(party, linkage);
    if (obstacle) return showMessages(null, [obstacle]);
    change([...present(), { relatedParty: party.id, relatedPartyName: party.personalDetails.fullName }]);
    // The search is emptied only after a party was added. After a refusal the terms stay, so that
    // they can be corrected.
    Object.assign(wanted, { id: "", name: "" });
  };
  // Only a party that the bank already has can have account access to check, so one that was just
  // added is removed without a call. The comparison is by object: a party that is removed and then
  // added again is a new object and no longer counts as known.
  const remove = async (party: Relation) => {
    if (known.includes(party) && (await hasAccess(linkage.partyId, party))) showMessages(null, [errors.p2paccountsetupexists]);
    else change(present().filter((other) => other !== party));
  };

  // The search returns a message instead of a call if both terms are empty. The ID rule ignores
  // spaces around the ID but accepts only letters and digits, so "000_922" is refused for its
  // underscore.
  return (
    <>
      <FormSection>
        <ReadOnly label={labels.partyId} value={linkage.partyId} />
        <ReadOnly label={labels.partyName} value={linkage.partyName} />
      </FormSection>
      <FormSection heading={headers.linkparties}>
        <PartySearch
          alone
          submit={generic.common.add}
          search={() => (wanted.id || wanted.name ? fetchParties(wanted.id.trim(), wanted.name.trim()) : errors.idnamevalidation)}
          results={headers.searchresults}
          onChoose={add}
        >
          <TextField
            label={common.partyID}
            rule={(id) => !/^[a-z\d]+$/i.test(id.trim()) && common.validatePartyId}
            {...field(wanted, "id")}
          />
          <TextField label={common.partyName} rule={(name) => !isPlaceName(name) && common.validatePartyName} {...field(wanted, "name")} />
        </PartySearch>
      </FormSection>
      <PageSection heading={headers.linkedparties}>
        {/* biome-ignore lint/a11y/useSemanticElements: a legend would repeat the heading */}
        <div role="group" id={control.id} aria-label={headers.linkedparties}>
          <LinkedParties parties={linked} actions={(party) => [{ label: common.deleteIcon, onClick: () => remove(party) }]} />
          {control.error && (
            <Input.Error size="md" role="alert">
              {control.error}
            </Input.Error>
          )}
        </div>
      </PageSection>
    </>
  );
});
