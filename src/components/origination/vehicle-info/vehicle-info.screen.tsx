/*
 * Defines the step in which the applicant describes the vehicle, together with its form and its
 * summary. `readVehicle` supplies a stored vehicle and `newVehicle` an empty one, the fields
 * change that object in place, and `saveVehicle` writes it to the application's requirements. The
 * form's own state concerns just the lookup: a found vehicle is merged into the same object, and a
 * number without a result is remembered. The bank's limits on age and mileage are applied to used
 * vehicles only.
 */
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import type { Reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCount } from "@/base-models/formatters";
import { closeMessage, messages, showMessages } from "@/base-models/messages";
import type { Option } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { homeCountry } from "@/framework/elements/api/fields/mobile-number";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchStates } from "@/framework/elements/api/places/countries";
import { areOwners, OwnersFields, ownershipOf, possibleOwners } from "../owners";
import { step } from "../step";
import { fetchPolicy, fetchTypes, lookUp, priceOf, readVehicle, saveVehicle } from "./model";
import { NumberFields } from "./number-fields";
import { nls } from "./texts";
import {
  type AskingVehicle,
  changeAge,
  isForUsed,
  modelName,
  newVehicle,
  registeredIn,
  type Vehicle,
  type VehicleSettings,
  vehicleYears,
} from "./vehicle";
import { VehicleFields } from "./vehicle-fields";

/** The vehicle that a loan is for. */
export default step({
  settings: { country: homeCountry, asks: [] } as VehicleSettings,
  lists: {
    types: fetchTypes,
    makes: () => enumeration("vehicleMake"),
    states: ({ settings }) => fetchStates(settings.country),
    policy: fetchPolicy,
  },
  resetOn: isForUsed,
  settled: [
    { name: "price", by: ({ application }) => [application.revised, application.requirements?.purchasePrice] },
    { name: "owners", by: ({ application, settings }) => settings.asks.includes("owners") && possibleOwners(application) },
  ],
  // Has the same shape as the ownership that `recordOf` puts into the saved vehicle, or is false
  // where owners aren't asked for.
  quotes: ({ owners }, { application, settings }) => settings.asks.includes("owners") && ownershipOf(application, owners),
  initialValues: newVehicle,
  read: readVehicle,
  /**
   * The applicant has to complete a dealer's offer, as it doesn't contain the state of registration. A changed price has to be confirmed,
   * too.
   */
  isComplete: (vehicle, { application }) =>
    [null, vehicle.price].includes(priceOf(application.requirements?.vehicleDetails)) &&
    !!(vehicle.vehicleMakeType && modelName(vehicle) && vehicle.vehicleYear && registeredIn(application.requirements?.vehicleDetails)) &&
    areOwners(application, application.requirements?.vehicleDetails?.ownership),
  submitTitle: nls.submitVehicle,
  // The policy may have no value. The empty object then leaves both limits undefined, and the form
  // neither mentions nor checks them.
  fields: (vehicle, about, { states, policy }) => (
    <VehicleForm vehicle={vehicle} about={about} states={states} policy={policy.value ?? {}} />
  ),
  save: saveVehicle,
  // The type's row is dropped where `fetchTypes` returns an empty list, as it does if the type
  // isn't asked for. `modelName` makes a model entered by hand appear under its own name instead
  // of `OTHERS`. The mileage depends on `vehicleNew` as well as on null, because `recordOf` stores
  // 0 for a new vehicle, which would otherwise appear here once it's read back.
  rows: (vehicle, { types, makes, states }, { application, settings }) => [
    { label: nls.vehicleAge, value: vehicle.vehicleNew ? nls.new : nls.used },
    types.length > 0 && { label: nls.vehicleType, value: vehicle.vehicleSubType, options: types },
    { label: nls.vehiclemake, value: vehicle.vehicleMakeType, options: makes },
    { label: nls.vehicleModel, value: modelName(vehicle) },
    {
      label: settings.asks.includes("value") ? nls.estValue : nls.bankEstimate,
      value: vehicle.price != null && { amount: vehicle.price, currency: application.currency },
    },
    { label: nls.year, value: vehicle.vehicleYear },
    { label: nls.vehicleIdNumber, value: vehicle.vehicleIdentificationNum },
    {
      label: nls.mileage,
      value: !vehicle.vehicleNew && vehicle.distanceTravelled != null && formatCount(vehicle.distanceTravelled),
    },
    { label: nls.registrationState, value: vehicle.registrationState, options: states },
    settings.asks.includes("owners") && {
      label: nls.owner,
      value: ownershipOf(application, vehicle.owners).map(({ partyName }) => partyName),
    },
  ],
});

interface Props {
  vehicle: Vehicle;
  about: AskingVehicle;
  states: Reading<readonly Option[]>;
  policy: { yearPolicy?: number; mileagePolicy?: number };
}

const VehicleForm = observer(({ vehicle, about, states, policy: { yearPolicy, mileagePolicy } }: Props) => {
  // Counts successful lookups, as part of the key of `VehicleFields`. These fields copy the
  // vehicle into `told` only when they're created, so after a lookup they need a new key, e.g.
  // "true 1" after "true 0", to learn the price of the vehicle that was found.
  const [found, setFound] = useState(0);
  // The last number without a result. Empty means that there is none, which is why `said` tests it
  // before comparing: otherwise an empty field would match it.
  const [unknown, setUnknown] = useState({ number: "" });
  // The message is shown until the number is changed.
  const said = unknown.number && vehicle.vehicleIdentificationNum === unknown.number ? unknown : undefined;
  // `said` is either the object in state or undefined, so typing in other fields doesn't run this
  // again.
  useEffect(() => {
    if (!said) return;
    showMessages(null, [nls.notFound], "INFO");
    // Runs when the number changes, when another lookup starts and when the form disappears.
    // Messages are shared with the rest of the app, so only those with this text are closed.
    // `filter` makes a copy, so closing one can't disturb the loop.
    return () => messages.filter(({ detail }) => detail === nls.notFound).forEach(closeMessage);
  }, [said]);
  const used = !vehicle.vehicleNew;
  // Empty without a limit, which switches off both the hint and the rule. The limit itself is
  // already too old: with a `yearPolicy` of 10, a vehicle from 10 years ago is refused, and one
  // from 9 years ago is accepted.
  const old = yearPolicy ? format(nls.yearMsg, { yearPolicy }) : "";
  // Unlike the age, the mileage may reach its limit: with 100,000, the first value refused is
  // 100,001.
  const far = mileagePolicy ? format(nls.mileageMsg, { mileagePolicy: formatCount(mileagePolicy) }) : "";
  return (
    <FormSection help={nls.vehicleMsg}>
      <RadioField
        label={nls.vehicleAge}
        options={[
          { value: true, label: nls.new },
          { value: false, label: nls.used },
        ]}
        {...field(vehicle, "vehicleNew", () => changeAge(vehicle, about))}
      />
      <NumberFields
        vehicle={vehicle}
        onLookUp={() =>
          readForEntry(
            () => vehicle.vehicleIdentificationNum,
            () => {
              // Cleared before the request, so the message from an earlier attempt doesn't stay
              // while this one runs or if it fails.
              setUnknown({ number: "" });
              return lookUp(vehicle, about);
            },
            (known, number) => {
              // Leaves the vehicle as it is, so details that were already entered aren't lost.
              if (!known) return setUnknown({ number });
              const { registrationState, owners } = vehicle; // the lookup doesn't return these
              // `entryOf` fills in defaults for the state and the owners, so they come last here
              // to keep the applicant's choices. The object is changed rather than replaced,
              // because the fields are bound to it, and the action lets observers see all values
              // at once.
              runInAction(() => Object.assign(vehicle, known, { registrationState, owners }));
              setFound(found + 1);
            },
          )
        }
      />
      {/* With another vehicle, the fields are created again, as their options depend on each other. */}
      <VehicleFields key={`${used} ${found}`} vehicle={vehicle} about={about} />
      <SelectField
        label={nls.year}
        help={used && old}
        options={vehicleYears()}
        required
        rule={(year) => used && old && getDate().getFullYear() - Number(year) >= yearPolicy! && old}
        {...field(vehicle, "vehicleYear")}
      />
      {used && (
        <NumberField
          label={nls.mileage}
          help={[nls.mileageRequirement, far].filter(Boolean).join(". ")}
          required={nls.messages.mileage}
          invalid={nls.messages.invalidMileage}
          rule={(miles) => far && miles! > mileagePolicy! && far}
          {...field(vehicle, "distanceTravelled")}
        />
      )}
      <SelectField label={nls.registrationState} options={states} required hideIfEmpty {...field(vehicle, "registrationState")} />
      {about.settings.asks.includes("owners") && <OwnersFields owners={vehicle.owners} application={about.application} labels={nls} />}
    </FormSection>
  );
});
