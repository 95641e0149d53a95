/*
 * Configures the motor insurance. `Variant` offers makes, models and variants step by step, each
 * list by the codes chosen before it; once all four codes are known, `Chosen` lets `Details` read
 * and show the vehicle's engine and seats. The state holds each choice as code and text together:
 * `codesOf` extracts the codes for the details and the proposal, `vehicleText` the texts for the
 * rows.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { premiumPages } from "@/base-models/constants/links";
import { getDate } from "@/base-models/dates";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { GroupedField } from "@/framework/elements/api/fields/grouped-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";
import { codeOf, fetchMakes, fetchModels, fetchSubTypes, fetchVehicle, vehicleText } from "./vehicles";

const { motor: texts } = nls;

const initialValues = () => ({ make: "", model: "", subType: "", registrationNo: "", purchaseDate: "", fromDate: "" });
/**
 * The card is added because `initialValues` doesn't contain it, yet the lookups need it as the
 * vehicle type.
 */
type Vehicle = ReturnType<typeof initialValues> & { card: string };

/** Make, model and variant: each list depends on the choices before it. */
const Variant = observer(({ vehicle }: { vehicle: Vehicle }) => {
  // The initializer runs once per mount, so the same choices serve all renders. Another card
  // changes the `key` of Variant, which mounts it again with new ones.
  const [choices] = useState(() =>
    dependentOptions(vehicle, {
      make: ({ card }) => fetchMakes({ vehicleTypeCode: card }),
      model: ({ card, make }) => fetchModels({ vehicleTypeCode: card, vehicleMakeCode: codeOf(make) }),
      subType: ({ card, make, model }) =>
        fetchSubTypes({ vehicleTypeCode: card, vehicleMakeCode: codeOf(make), vehicleModelCode: codeOf(model) }),
    }),
  );
  return (
    <>
      <SelectField label={texts.make} required {...choices.field("make")} />
      <SelectField label={texts.model} required {...choices.field("model")} />
      <SelectField label={texts.subType} required {...choices.field("subType")} />
    </>
  );
});

/**
 * A field without a choice gives an empty code, by which `Chosen` sees that the vehicle is
 * incomplete.
 */
const codesOf = ({ card, make, model, subType }: Vehicle) => ({
  vehicleTypeCode: card,
  vehicleMakeCode: codeOf(make),
  vehicleModelCode: codeOf(model),
  vehicleSubTypeCode: codeOf(subType),
});

/** Shows engine and seats of the chosen variant, so that customers can recognise their vehicle. */
function Details({ codes }: { codes: ReturnType<typeof codesOf> }) {
  const details = useReading(() => unlessFailed(() => fetchVehicle(codes)));
  return (
    <Loaded reading={details}>
      {(told) => (
        <Rows
          rows={[
            { label: texts.capacity, value: told?.cc },
            { label: texts.fuel, value: told?.fuel },
            { label: texts.seats, value: told?.carryCap },
          ]}
        />
      )}
    </Loaded>
  );
}

const Chosen = observer(({ vehicle }: { vehicle: Vehicle }) => {
  const codes = codesOf(vehicle);
  // The key changes with each of the codes, so another vehicle mounts a new Details, which starts
  // its own reading instead of keeping the former vehicle's answer. Nothing is shown while a code
  // is missing.
  return Object.values(codes).every(Boolean) && <Details key={Object.values(codes).join("-")} codes={codes} />;
});

export default insurance({
  resource: "bajajMotorInsurance",
  premiumPage: premiumPages.motor,
  texts,
  address: nls.address,
  initialValues,
  // Clears what depends on the vehicle type, as makes, models and variants are looked up by it.
  // Registration number and dates are kept.
  another: (vehicle) => Object.assign(vehicle, { make: "", model: "", subType: "" }),
  fields: (vehicle) => (
    <FormSection>
      <Variant key={vehicle.card} vehicle={vehicle} />
      <Chosen vehicle={vehicle} />
      <GroupedField
        label={texts.registration}
        required
        help={texts.registrationHelp}
        groups={[11]}
        letters
        {...field(vehicle, "registrationNo")}
      />
      <DateField label={texts.bought} required max={getDate()} {...field(vehicle, "purchaseDate")} />
      <DateField label={texts.begins} required min={getDate()} {...field(vehicle, "fromDate")} />
    </FormSection>
  ),
  // Of the chosen make, model and variant, only the codes are sent; their texts stay in the state.
  proposal: (vehicle, proposer) => ({
    ...proposer,
    ...codesOf(vehicle),
    registrationNo: vehicle.registrationNo,
    purchaseDate: vehicle.purchaseDate,
    fromDate: vehicle.fromDate,
  }),
  // Takes the vehicle from the state, not from the proposal, which lacks the texts:
  // "1-Varuna-Motors" is shown as "Varuna-Motors".
  rows: ({ make, model, subType, registrationNo, purchaseDate }) => [
    { label: texts.make, value: vehicleText(make) },
    { label: texts.model, value: vehicleText(model) },
    { label: texts.subType, value: vehicleText(subType) },
    { label: texts.registration, value: registrationNo },
    { label: texts.bought, value: purchaseDate },
  ],
});
