/*
 * Defines the step that records the vehicle securing a loan. The entry starts from the vehicle to
 * buy or from the collateral stored at the bank, is edited in place by the fields, and goes back
 * through saveCollateral. The step stays tied to the purchase: another vehicle or a new price
 * makes the applicant confirm or enter the collateral again.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { step } from "../step";
import { isForUsed, vehicleNumber, vehicleYears } from "../vehicle-info/vehicle";
import { fetchCollateral, isRepriced, mayBeFormer, newCollateral, priceBought, saveCollateral, vehicleBought } from "./model";
import { nls } from "./texts";

/** The vehicle that secures a loan. */
export default step({
  lists: {
    // The chosen category also decides where saveCollateral puts the record: GOODS_VEHICLE goes
    // under goodsVehicle, every other one under passengerVehicle.
    categories: () => enumeration("collateralCategory?type=AUTOMOBILE"),
    makes: () => enumeration("vehicleMake"),
  },
  // The price is left out on purpose of this list: a new price is to be confirmed, not to discard
  // the whole entry.
  resetOn: (about) => [...vehicleBought(about), isForUsed(about)],
  settled: [{ name: "value", by: priceBought }],
  initialValues: newCollateral,
  read: fetchCollateral,
  // Stored collateral can still need the applicant. If it was saved at a price of 20,000 and the
  // price is now 22,000, fetchCollateral fills in 22,000 while securedPrice stays 20,000, so
  // isRepriced holds the step open until it is saved again.
  isComplete: (vehicle, about) => !isRepriced(vehicle, about) && !mayBeFormer(vehicle, about) && (!!vehicle.regNum || !isForUsed(about)),
  fields: (vehicle, about, { categories, makes }) => (
    <FormSection>
      <SelectField label={nls.category} options={categories} required hideIfEmpty {...field(vehicle, "category")} />
      <SelectField label={nls.vehicleMakeType} options={makes} required hideIfEmpty {...field(vehicle, "make")} />
      <TextField label={nls.vehicleModel} maxLength={40} required {...field(vehicle, "model")} />
      <SelectField label={nls.vehicleYear} options={vehicleYears()} required {...field(vehicle, "year")} />
      <AmountInput label={nls.ownerEstimatedValue} currency={about.application.currency} required {...field(vehicle, "value")} />
      {/* A new vehicle hasn't been registered yet. */}
      <TextField label={nls.registrationNumber} maxLength={20} required={isForUsed(about)} {...field(vehicle, "regNum")} />
      <TextField
        label={nls.vehicleIdentificationNumber}
        maxLength={17}
        rule={vehicleNumber}
        {...field(vehicle, "vinNum", (typed) => {
          // Stores the number in capitals, so "1hg" is kept as "1HG".
          vehicle.vinNum = typed.toUpperCase();
        })}
      />
      <TextField label={nls.description} maxLength={100} {...field(vehicle, "description")} />
    </FormSection>
  ),
  save: saveCollateral,
  rows: ({ category, make, model, year, value, regNum, vinNum, description }, { categories, makes }, { application }) => [
    { label: nls.category, value: category, options: categories },
    { label: nls.vehicleMakeType, value: make, options: makes },
    { label: nls.vehicleModel, value: model },
    { label: nls.vehicleYear, value: year },
    { label: nls.ownerEstimatedValue, value: { amount: value ?? 0, currency: application.currency } },
    { label: nls.registrationNumber, value: regNum },
    { label: nls.vehicleIdentificationNumber, value: vinNum },
    { label: nls.description, value: description },
  ],
});
