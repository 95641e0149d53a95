/*
 * Changes or deletes a registered biller. Opened without a registration, it offers a list, and the
 * choice loads the same component again with the chosen one. With a registration, `editing` builds
 * the records that the fields change, and `request` later combines them with the registration's
 * other details. The biller must have been read by then, as the instructions depend on it.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import {
  type BillerRegistration,
  fetchBillerRegistration,
  fetchRegisteredBillers,
  oneRegistration,
  type RegisterBillerDetails,
} from "@/records/biller-registrations";
import { fetchBiller } from "@/records/billers";
import { BillerNote } from "../biller-note";
import { type BillerIdentifier, IdentifierFields, identifiersOf, relationshipsOf } from "../identifiers";
import { NameFields } from "../name-fields";
import { nls } from "../register-biller.texts";
import { detailsOf, registrationReview } from "../registration-review";
import { removeBiller } from "../remove-biller";
import { instructionsOf, newSetUp, SetUpFields } from "../setup";

interface Params {
  /** The biller to change. If it's missing, e.g. when the menu opens the screen, the customer first chooses one. */
  registration?: BillerRegistration;
}

/** Returns a registration with the records that its form edits. */
function editing(registration: BillerRegistration) {
  const { billerId, billerNickName, customerName, relationshipDetails } = registration;
  // With `deep: false`, MobX only tracks the replacement of a property, such as `identifiers`, and
  // leaves the registration as a plain object. The records that fields write to are therefore made
  // observable on their own: `names` here, and each identifier in `identifiersOf`.
  const edited = observable(
    {
      registration,
      names: observable({ billerNickName, customerName }),
      identifiers: [] as BillerIdentifier[],
      setUp: newSetUp(registration),
      biller: reading(
        () => fetchBiller(billerId),
        (found) => {
          // The biller's specifications decide which fields there are, and the registration fills
          // them. With specifications "1" and "2" and a stored value "A7" for "1", the entries
          // start as "A7" and "".
          const told = identifiersOf(found, relationshipDetails);
          // If a request that was sent back is continued, the identifiers are already filled in.
          if (!edited.identifiers.length) edited.identifiers = told;
          // This follows the assignment above, so that it gets the list that the form really uses,
          // whether new or continued.
          acceptStored(edited.identifiers, told);
        },
      ),
    },
    {},
    { deep: false },
  );
  // The reading's callback uses `edited`, so it may only start once that constant has been
  // assigned.
  edited.biller.read();
  return edited;
}

const Fields = observer(({ edited }: { edited: ReturnType<typeof editing> }) => {
  const dashboard = useDashboard();
  // `identifiers` is read while this observer renders, so the fields appear when the callback in
  // `editing` replaces the empty list.
  const { registration, names, identifiers, setUp, biller } = edited;
  return (
    <Loaded reading={biller} needed>
      {(biller) => (
        <>
          <FormSection heading={biller.name} help={<BillerNote biller={biller} />}>
            <NameFields names={names} own={registration.id} />
            <IdentifierFields identifiers={identifiers} />
          </FormSection>
          <SetUpFields setUp={setUp} biller={biller} registration={registration} />
          <div>
            <ConfirmAction
              size="md"
              label={nls.heading.deleteBiller}
              final
              question={nls.messages.deleteBiller}
              onClick={() => removeBiller(dashboard, registration)}
            />
          </div>
        </>
      )}
    </Loaded>
  );
});

/**
 * Choosing a biller doesn't fill this form but loads the component anew with the registration. The
 * options come from the same reading in which the chosen ID is looked up, so the list is there by
 * then.
 */
const Choice = observer(({ choice }: { choice: { id: string; billers: Reading<readonly BillerRegistration[]> } }) => {
  const dashboard = useDashboard();
  const { billers } = choice;
  return (
    <FormSection>
      <SelectField
        label={nls.labels.selectBiller}
        required
        empty={nls.messages.noBillerRegistered}
        options={optionsFrom(billers, (all) => all.map(({ id, billerNickName }) => ({ value: id, label: billerNickName })))}
        {...field(choice, "id", (id) =>
          dashboard.loadComponent("modify-biller", { registration: billers.value!.find((one) => one.id === id) }),
        )}
      />
    </FormSection>
  );
});

/** Changes or deletes a biller that the customer has added. */
export default flow({
  ...registrationReview,
  heading: nls.heading.manageBillers,
  // Only the ID of the given registration is used, and the record itself is fetched again, because
  // the one from a list may be out of date. The result has the same shape as the parameters.
  read: ({ registration }: Params) => registration && (async () => ({ registration: await fetchBillerRegistration(registration.id) })),
  initialValues: ({ registration }: Params) => ({
    id: "",
    billers: reading(fetchRegisteredBillers),
    edited: registration ? editing(registration) : null,
  }),
  // The list of billers is only needed for the choice. If there is something to edit, `editing`
  // has already started to read its biller.
  opened: ({ edited, billers }) => edited || billers.read(),
  request({ edited }): RegisterBillerDetails {
    // Only valid once a biller is being edited and has been read. In the result, later entries
    // replace those from `detailsOf`. The two flags are strings and never both "true": the way
    // "AUTOPAY" gives `autopay` "true" and `schedulePayment` "false". Identifiers that were
    // emptied are left out.
    const { registration, biller, names, identifiers, setUp } = edited!;
    return {
      ...detailsOf(registration),
      ...names,
      autopay: setUp.way === "AUTOPAY" ? "true" : "false",
      schedulePayment: setUp.way === "SCHEDULE" ? "true" : "false",
      relationshipDetails: relationshipsOf(identifiers),
      autopayInstructions: instructionsOf(setUp, biller.value!),
    };
  },
  // While the customer is still choosing, there is no registration to address, so this gives null.
  endpoint: ({ edited }) => edited && [oneRegistration, { billerRegistrationId: edited.registration.id }],
  fields: (entered) => (entered.edited ? <Fields edited={entered.edited} /> : <Choice choice={entered} />),
});
