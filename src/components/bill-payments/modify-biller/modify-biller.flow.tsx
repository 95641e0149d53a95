import { observable } from "mobx";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { fetchBiller } from "@/records/billers";
import type { Identifier } from "@/records/values";
import { BillerNote } from "../biller-note";
import { IdentifierFields, identifiersOf, relationshipsOf } from "../identifiers";
import { NameFields } from "../name-fields";
import { nls } from "../register-biller.texts";
import { detailsOf, type RegistrationRequest, registrationReview } from "../registration-review";
import { removeBiller } from "../remove-biller";
import { instructionsOf, newSetUp, SetUpFields } from "../setup";

interface Params {
  /** Without one, as from the menu, the customer chooses it here. */
  registration?: BillerRegistration;
}

/** A registration with what its fields edit. */
function editing(registration: BillerRegistration) {
  const { billerId, billerNickName, customerName, relationshipDetails } = registration;
  const biller = reading(async () => {
    const found = await fetchBiller(billerId);
    return { ...found, identifiers: identifiersOf(found, relationshipDetails) };
  });
  biller.read();
  return { registration, biller, names: observable({ billerNickName, customerName }), setUp: newSetUp(registration) };
}

type Editing = ReturnType<typeof editing>;

function Fields({ registration, biller, names, setUp }: Editing) {
  const dashboard = useDashboard();
  return (
    <Loaded reading={biller}>
      {(biller) => (
        <>
          <FormSection heading={biller.name} help={<BillerNote biller={biller} />}>
            <NameFields names={names} own={registration.id} />
            <IdentifierFields identifiers={biller.identifiers} />
          </FormSection>
          <SetUpFields setUp={setUp} biller={biller} present={registration.autopayInstructions.debitAccount as Identifier} />
          <div>
            <ConfirmAction
              size="md"
              label={nls.heading.deleteBiller}
              question={nls.messages.deleteBiller}
              onClick={() => removeBiller(dashboard, registration)}
            />
          </div>
        </>
      )}
    </Loaded>
  );
}

/** Changes a biller that the customer has added. */
export default flow({
  ...registrationReview,
  heading: nls.heading.manageBillers,
  start: ({ registration }: Params) => ({
    id: "",
    billers: reading(fetchRegisteredBillers),
    edited: registration ? editing(registration) : null,
  }),
  opened: ({ edited, billers }) => edited || billers.read(),
  request({ edited }): RegistrationRequest {
    const { registration, biller: known, names, setUp } = edited!;
    const biller = known.value!;
    return {
      biller,
      category: registration.category?.name,
      details: {
        ...detailsOf(registration),
        ...names,
        autopay: setUp.way === "AUTOPAY" ? "true" : "false",
        schedulePayment: setUp.way === "SCHEDULE" ? "true" : "false",
        relationshipDetails: relationshipsOf(biller.identifiers),
        autopayInstructions: instructionsOf(setUp, biller),
      },
    };
  },
  fields: (entered) =>
    entered.edited ? (
      <Fields {...entered.edited} />
    ) : (
      <FormSection>
        <SelectField
          label={nls.labels.selectBiller}
          required
          empty={nls.messages.noBillerRegistered}
          source={entered.billers}
          options={entered.billers.value?.map(({ id, billerNickName }) => ({ value: id, label: billerNickName }))}
          {...field(entered, "id", (id) => {
            entered.edited = editing(entered.billers.value!.find((one) => one.id === id)!);
          })}
        />
      </FormSection>
    ),
});
