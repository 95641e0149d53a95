/*
 * Collects the details of a new counterparty, shows them for review and sends them to the bank.
 * The form edits the object from `newCounterParty`, `request` converts it to the bank's structure,
 * and `rows` builds the review from that structure rather than from the entries. The review
 * therefore shows what is about to be sent, and a change to the shape in `request` has to be
 * followed in `rows`. The category list serves both the form and the review, the country list only
 * the review.
 */
import { Anchor } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { optionsOf, toSelectOption } from "@/framework/elements/api/display/options";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchCountryList, fetchStates } from "@/framework/elements/api/places/countries";
import type { NewCounterparty } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { overview } from "../follow-ups";
import { fetchCategories, onboardCounterparty } from "../model";
import { PartyHeader } from "../party-header";
import { nls, review as texts } from "./texts";

/**
 * A function, so that each call gives fresh values. `hasLandline`, `landline` and `address` are
 * the form's own structure, which `request` takes apart. The address is an observable of its own
 * because `AddressFields` edits it separately.
 */
const newCounterParty = () => ({
  category: "",
  email: "",
  mobileNumber: "",
  name: "",
  prefferedCommMode: "Email" as NewCounterparty["prefferedCommMode"],
  registrationNumber: "",
  shortName: "",
  taxRefNo1: "",
  taxRefNo2: "",
  hasLandline: false,
  landline: "",
  address: observable({ addressLine1: "", addressLine2: "", country: "", state: "", city: "", postalCode: "" }),
});
type Entered = ReturnType<typeof newCounterParty>;

const { errors } = nls;
/**
 * Rules return false for a valid text and the message otherwise. This one takes the message first,
 * so that two fields can share the check with different texts. Only unaccented Latin letters and
 * digits pass: "AB12" does, "AB-12" doesn't.
 */
const alphanumeric = (message: string) => (text: string) => !/^[a-z\d]+$/i.test(text) && message;
/**
 * Allows 1 to 105 characters: letters and digits of any script, spaces, commas, apostrophes,
 * ampersands and hyphens. "Flat 4, King's Road" passes, but "12/3 Main St." fails because of the
 * slash and the full stop.
 */
const addressRule = (line: string) => !/^[\p{L}\p{M}\p{Join_C}\p{N} ,'&-]{1,105}$/u.test(line) && errors.address;
/**
 * Spaces and hyphens count towards the 6 to 17 characters, a leading plus doesn't: "+1 234-567"
 * has nine that count. Brackets are refused. The mobile number and the landline share this rule.
 */
const phoneRule = (number: string) => !/^\+?[\d -]{6,17}$/.test(number) && errors.contact;

const AddressFields = observer(({ address }: Pick<Entered, "address">) => {
  // The initialiser of `useState` runs once, so the same `places` object serves every render
  // instead of being created anew each time. It stays bound to the first `address` it was given,
  // so the parent has to keep passing the same object.
  const [places] = useState(() =>
    dependentOptions(address, {
      country: fetchCountryList,
      // The bank stores the state's name instead of its code, in the last line of the address.
      state: async ({ country }) => (await fetchStates(country)).map(({ description }) => ({ value: description, label: description })),
    }),
  );
  // The state field disappears only when the list has been loaded and is empty. Before that,
  // `value` is undefined, so its length isn't 0 and the field is shown. Without the field, a
  // country that has no states would leave the user with a required choice that can't be made.
  const state = places.field("state");
  return (
    <FormSection heading={texts.address}>
      <TextField label={nls.address1} required maxLength={105} rule={addressRule} {...field(address, "addressLine1")} />
      <TextField label={nls.address2} maxLength={105} rule={addressRule} {...field(address, "addressLine2")} />
      <SelectField label={nls.country} required {...places.field("country")} />
      {state.options.value?.length !== 0 && <SelectField label={nls.state} required {...state} />}
      <TextField label={nls.city} required maxLength={35} {...field(address, "city")} />
      <TextField label={nls.pin} required maxLength={10} validator="ALPHANUMERIC" {...field(address, "postalCode")} />
    </FormSection>
  );
});

/** Registers a new counterparty with the bank, with which the user's company wants to trade. */
export default flow({
  heading: nls.header,
  transactionName: texts.header,
  banner: texts.banner,
  review: "onboard-counter-party-review",
  buttons: { review: generic.common.submit, confirm: reviewed.confirm },
  cancelsAtOnce: true,
  lists: { categories: fetchCategories, countries: () => enumeration("country") },
  initialValues: newCounterParty,
  // The form leaves the second argument unused and needs only the categories from the lists, since
  // `AddressFields` loads countries and states itself.
  fields: (entered, _, { categories }) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormSection heading={texts.details}>
        <TextField
          label={nls.name}
          required
          maxLength={80}
          rule={(name) => !/^[\p{L}\p{N}][\p{L}\p{M}\p{Join_C}\p{N} .,&'()-]*$/u.test(name) && errors.name}
          {...field(entered, "name")}
        />
        <TextField label={nls.shortName} maxLength={20} {...field(entered, "shortName")} />
        <SelectField label={nls.category} required options={categories} {...field(entered, "category")} />
        <TextField
          label={nls.registrationNumber}
          required
          maxLength={21}
          help={errors.alphanumeric}
          rule={alphanumeric(errors.registrationNumber)}
          {...field(entered, "registrationNumber")}
        />
        <TextField label={nls.taxRegistrationNumber} maxLength={20} validator="ALPHANUMERIC" {...field(entered, "taxRefNo1")} />
        <TextField
          label={nls.pan}
          required
          maxLength={10}
          help={errors.alphanumeric}
          rule={alphanumeric(errors.pan)}
          {...field(entered, "taxRefNo2")}
        />
        <TextField label={nls.mobileNumber} required inputMode="tel" rule={phoneRule} {...field(entered, "mobileNumber")} />
        <TextField label={nls.email} required validator="EMAIL" {...field(entered, "email")} />
        {entered.hasLandline ? (
          <TextField label={nls.landline} help={errors.landline} inputMode="tel" rule={phoneRule} {...field(entered, "landline")} />
        ) : (
          <Anchor
            component="button"
            type="button"
            style={{ justifySelf: "start", alignSelf: "end" }}
            onClick={() => {
              // Replaces the link by the field. Nothing in the form switches it back, but a
              // landline that is then left empty is sent as null.
              entered.hasLandline = true;
            }}
          >
            {nls.addLandline}
          </Anchor>
        )}
        <RadioField label={nls.mode} options={optionsOf(nls.modes)} {...field(entered, "prefferedCommMode")} />
      </FormSection>
      <AddressFields address={entered.address} />
    </>
  ),
  // Takes out the three values that the bank's structure doesn't have at its top level, as the
  // spread below copies all others unchanged. Optional texts that are empty, such as the short
  // name, are still "" here and pass through `emptyToNull` in `onboardCounterparty`.
  request: ({ hasLandline, landline, address, ...entered }): NewCounterparty => {
    // The state is kept apart because it goes into `addressLine4`, as null if the country has
    // none. The country is sent twice: as `countryCode` and within the address.
    const { state, ...lines } = address;
    return {
      ...entered,
      cif: "N",
      countryCode: address.country,
      faxNumber: null,
      industry: null,
      phoneNumber: null,
      ScfTmNcAddressMasterDTO: [
        {
          addressLine1: lines.addressLine1,
          addressLine2: lines.addressLine2,
          addressLine3: null,
          addressLine4: state || null,
          addressType: null,
          country: lines.country,
          city: lines.city,
          pin: lines.postalCode,
          landline: (hasLandline && landline) || null,
          street: null,
        },
      ],
    };
  },
  // `party` has the structure that `request` returns, so the landline, the state and the postal
  // code are read from its first address.
  rows: (party, { categories, countries }) => {
    const [address] = party.ScfTmNcAddressMasterDTO ?? [];
    // Shows the country's name instead of its code. A code that isn't in the list is shown as it
    // is.
    const country = countries.map(toSelectOption).find(({ value }) => value === address?.country)?.label ?? address?.country;
    // The keys are the names by which `format` finds the parts for `fullAddress`. Missing parts
    // become empty texts below, and the spaces left around them are then reduced to one, or
    // trimmed at the ends.
    const parts = {
      address1: address?.addressLine1,
      address2: address?.addressLine2,
      city: address?.city,
      state: address?.addressLine4,
      country,
      pinCode: address?.pin,
    };
    // The category and the mode are passed as codes along with their options, from which the label
    // can be found. The postal code appears within the full address and once more in a row of its
    // own.
    return [
      { heading: texts.details },
      { label: texts.name, value: party.name, main: true },
      { label: texts.shortName, value: party.shortName },
      { label: texts.category, value: party.category, options: categories },
      { label: texts.pan, value: party.taxRefNo2 },
      { label: texts.mobile, value: party.mobileNumber },
      { label: texts.landline, value: address?.landline },
      { label: texts.registrationNumber, value: party.registrationNumber },
      { label: texts.taxRegistrationNumber, value: party.taxRefNo1 },
      { label: texts.fax, value: party.faxNumber },
      { label: texts.email, value: party.email },
      {
        label: texts.address,
        value: format(texts.fullAddress, Object.fromEntries(Object.entries(parts).map(([name, part]) => [name, part ?? ""])))
          .replace(/ {2,}/g, " ")
          .trim(),
      },
      { label: texts.mode, value: party.prefferedCommMode, options: optionsOf(nls.modes) },
      { label: texts.pin, value: address?.pin },
    ];
  },
  send: onboardCounterparty,
  messages: initiated(texts.confirmation.success),
  confirmation: {
    actions: [
      {
        label: texts.confirmation.viewCounterparties,
        opens: "counter-party-list",
      },
      overview(texts.confirmation.overview),
    ],
  },
});
