/*
 * Defines the step that asks for a property's owners, type, price and address. Values come from
 * readProperty or newProperty, are edited in place by the fields and go back through saveProperty
 * into the application's requirements. The type drives the rest: it determines the sub-types on
 * offer, and isHome decides whether the question about the primary residence appears in the form
 * and in the rows.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { enumeration, enumerationOf } from "@/base-models/calls/enumeration";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { AddressInput } from "@/framework/elements/api/places/address-input";
import { reviewAddress } from "../contact-info/review-address";
import { areOwners, OwnersFields, ownershipOf, possibleOwners } from "../owners";
import { step } from "../step";
import { isHome, newProperty, type Property, type PropertySettings, readProperty, saveProperty } from "./property";
import { nls } from "./texts";

/** The property that a home loan is for, its owners and its address. */
export default step({
  settings: { named: false } as PropertySettings,
  lists: {
    types: () => enumeration("propertyType"),
    // Loads the sub-types without regard to the type, which is enough for the rows to describe a
    // stored code. The form uses its own, narrower list from TypeFields.
    subTypes: () => enumeration("propertySubType"),
  },
  settled: [
    { name: "price", by: ({ application }) => application.revised },
    { name: "owners", by: ({ application }) => possibleOwners(application) },
  ],
  quotes: ({ owners }, { application }) => ownershipOf(application, owners),
  initialValues: newProperty,
  read: readProperty,
  // Judged by the ownership stored in the requirements, not by the values passed in, which are
  // ignored.
  isComplete: (_, { application }) => areOwners(application, application.requirements?.propertyDetails?.ownership),
  submitTitle: nls.propertyInfoSubmit,
  fields: (property, { application }) => (
    <>
      <FormSection heading={nls.propertyDetails}>
        <OwnersFields owners={property.owners} application={application} labels={{ ...nls, owner: nls.ownersOfTheProperty }} />
        <TypeFields property={property} />
        <AmountInput label={nls.purchasePrice} currency={application.currency} required {...field(property, "price")} />
      </FormSection>
      <FormSection heading={nls.addressOfTheProperty}>
        <AddressInput address={property.address} />
        {isHome(property) && <YesNo label={nls.primaryPlaceOfResidence} {...field(property, "primaryResidence")} />}
      </FormSection>
    </>
  ),
  save: saveProperty,
  // A price that is still null is shown as an amount of 0. For anything but a home, the last entry
  // is false instead of a row.
  rows: (property, { types, subTypes }, { application }) => [
    { label: nls.ownersOfTheProperty, value: ownershipOf(application, property.owners).map(({ partyName }) => partyName) },
    { label: nls.typeOfTheProperty, value: property.propertyType, options: types },
    { label: nls.subTypeOfTheProperty, value: property.propertySubType, options: subTypes },
    { label: nls.purchasePrice, value: { amount: property.price ?? 0, currency: application.currency } },
    { label: nls.addressOfTheProperty, value: reviewAddress(property.address) },
    isHome(property) && { label: nls.primaryPlaceOfResidence, value: yesOrNo(property.primaryResidence) },
  ],
});

const TypeFields = observer(({ property }: { property: Property }) => {
  // The initializer runs once per mounted component, so the same choices object survives redraws.
  // Building it in the body would create a new one each time.
  const [choices] = useState(() =>
    dependentOptions(property, {
      propertyType: () => enumeration("propertyType"),
      // Depends on the chosen type, so the sub-types are those that belong to it.
      propertySubType: ({ propertyType }) => enumerationOf("propertySubType", { propertyType }),
    }),
  );
  const type = choices.field("propertyType");
  return (
    <>
      <SelectField
        label={nls.typeOfTheProperty}
        required
        hideIfEmpty
        {...type}
        onChange={(code) => {
          // This handler replaces the one spread from type, so it has to call that one itself;
          // otherwise the chosen code would never reach the choices. The residence answer then
          // returns to its initial true, so a "no" given for an earlier type doesn't carry over to
          // the next one.
          type.onChange(code);
          property.primaryResidence = true;
        }}
      />
      <SelectField label={nls.subTypeOfTheProperty} required hideIfEmpty {...choices.field("propertySubType")} />
    </>
  );
});
