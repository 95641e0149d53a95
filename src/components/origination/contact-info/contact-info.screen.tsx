/*
 * Defines the step for an applicant's home, earlier home, mailing address, phones and email, and
 * the rows that show them for review. The settings switch parts on or off, so one step serves
 * products that ask for different details. Fields change the contact in place, and helpers such as
 * emailOf and statedPrevious decide which of its values count, so that form and review agree. A
 * co-applicant can also take over the first applicant's home, which links their contact to the
 * application's shared address.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { tellUser } from "@/base-models/questions";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Option } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { diallingCodeOf, homeCountry } from "@/framework/elements/api/fields/mobile-number";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { Spared } from "@/framework/elements/api/fields/validation-group";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as origination } from "@/resources/nls/origination-generic";
import { step } from "../step";
import {
  type AskingContact,
  beginMailing,
  type Contact,
  type ContactSettings,
  emailOf,
  livesWithFirst,
  newContact,
  phoneCountry,
  type Residence,
  shareHome,
  statedPrevious,
} from "./contact";
import { housingCost } from "./housing-cost";
import { checkStay, fetchAccommodationTypes, fetchContact, fetchSharedHome, otherHome, saveContact } from "./model";
import { PhoneFields } from "./phone-fields";
import { PlaceFields, ResidenceFields } from "./residence-fields";
import { reviewAddress } from "./review-address";
import { nls } from "./texts";

/** An applicant's contact details. */
export default step({
  settings: {
    country: homeCountry,
    countryFixed: false,
    countryPreset: false,
    state: false,
    Since: DateField,
    mailing: true,
    mailingInState: false,
    landlord: "postalCode",
    housingCost,
    phoneTypes: null,
    emailTwice: false,
    onlineAccess: false,
    keepsPrevious: false,
    emptiesPrevious: false,
    wantsPrevious: false,
  } as ContactSettings,
  lists: {
    accommodations: fetchAccommodationTypes,
    phoneTypes: () => enumeration("phoneType"),
  },
  // These are the values that the step takes from elsewhere or passes on. The first applicant's
  // home counts only while this contact lives there; for anyone else the entry is false, so a move
  // of the first applicant doesn't concern them.
  quotes: (contact, about) => [emailOf(contact, about), livesWithFirst(contact) && about.application.home],
  initialValues: newContact,
  read: fetchContact,
  // A home address, a first phone number and an email are the least that counts as complete. The
  // email is read through emailOf, as in the field and the review, not straight from the contact.
  isComplete: (contact, about) => !!(contact.residence.address.line1 && contact.phones[0].phone.number && emailOf(contact, about)),
  known: true,
  submitTitle: nls.submitContact,
  fields: (contact, about, { accommodations, phoneTypes }) => {
    const { settings, applicant, application } = about;
    // Both phones exist in the contact from the start. The second one counts only while alternate
    // is true.
    const [first, second] = contact.phones;
    // Both phone fields share these props, but each also gets the other phone, because the two may
    // not have the same type. The country follows the residence.
    const phoneProps = { types: phoneTypes, fixed: !!settings.phoneTypes, country: phoneCountry(contact.residence, about) };
    const emailProps = {
      label: nls.email,
      help: nls.emailRequirementText,
      validator: "EMAIL" as const,
      required: nls.messages.email,
      invalid: nls.messages.email,
      ...field(contact, "email"),
      // This has to come after the spread of field, whose own value it replaces. Typing still
      // changes contact.email, while the box shows what emailOf returns.
      value: () => emailOf(contact, about),
    };
    // The application's state is passed on for the first applicant alone, and the question about
    // sharing a home is put to the others alone. The previous home appears as soon as
    // contact.previous exists.
    return (
      <>
        <ResidenceFields
          residence={contact.residence}
          about={about}
          accommodations={accommodations}
          state={applicant === application.applicants[0] ? application.state : ""}
          heading={nls.resAddr}
          checkStay={async (date) => {
            // The refusal is shown to the user and also returned, so that the residence fields
            // learn that the date wasn't accepted.
            const refusal = await checkStay(contact, about, date);
            if (refusal) tellUser(origination.common.error, refusal);
            return refusal;
          }}
        >
          {applicant !== application.applicants[0] && <SharedHome contact={contact} about={about} />}
        </ResidenceFields>
        {contact.previous && (
          <Spared value={contact.previousSpared}>
            <ResidenceFields
              residence={contact.previous}
              about={about}
              accommodations={accommodations}
              heading={nls.prevResAddr}
              help={contact.previousSpared ? undefined : nls.previousAddressRequiredText}
            />
          </Spared>
        )}
        {settings.mailing && (
          <FormSection heading={nls.mailingAddress} help={nls.poBoxes}>
            <YesNo label={nls.samePostalAddress} {...field(contact, "mailingSame", () => beginMailing(contact, about))} />
            {!contact.mailingSame && <PlaceFields address={contact.mailing} about={about} />}
          </FormSection>
        )}
        <FormSection heading={nls.primaryPhoneNumber} help={nls.contactInformation}>
          <PhoneFields phone={first} other={second} {...phoneProps} />
          <YesNo label={nls.alternateNumber} {...field(contact, "alternate")}>
            <PhoneFields phone={second} other={first} {...phoneProps} />
          </YesNo>
        </FormSection>
        <FormSection>
          {settings.emailTwice ? (
            <TwiceField
              open
              {...emailProps}
              repeat={nls.reenterEmail}
              missing={nls.messages.confirmEmail}
              mismatch={nls.messages.emailAddressMatching}
            />
          ) : (
            <TextField {...emailProps} />
          )}
        </FormSection>
      </>
    );
  },
  save: saveContact,
  // Reads the same values as the form. The mailing row falls back to the home address if both are
  // the same, and is left out if the settings don't ask for it. The second phone is cut off unless
  // alternate is true, even if a number is still held for it. A number appears with its dialling
  // code, such as +65 2025512345.
  rows: (contact, { accommodations, phoneTypes }, about) => {
    const previous = statedPrevious(contact);
    return [
      { heading: nls.resAddr },
      ...residenceRows(contact.residence, accommodations, about),
      { heading: nls.prevResAddr },
      ...(previous ? residenceRows(previous, accommodations, about) : []),
      { heading: nls.mailingAddress },
      about.settings.mailing && {
        label: nls.address,
        value: reviewAddress(contact.mailingSame ? contact.residence.address : contact.mailing),
      },
      { heading: nls.phoneAndEmail },
      ...contact.phones.slice(0, contact.alternate ? 2 : 1).map(({ type, phone }, at) => ({
        label: at ? nls.alternateNumber : nls.primaryPhoneNumber,
        value: format(nls.reviewPhoneNumber, {
          contactType: valueAsText(type, { options: phoneTypes }),
          number: `+${diallingCodeOf(phone)} ${phone.number}`,
        }),
      })),
      { label: nls.email, value: emailOf(contact, about) },
    ];
  },
});

/** Lets a co-applicant use the first applicant's home address. */
const SharedHome = observer(({ contact, about }: { contact: Contact; about: AskingContact }) => {
  // Undefined until the first applicant's home has been read. The question isn't rendered before
  // that, which is why copy can rely on shared being there.
  const { value: shared } = useReading(() => fetchSharedHome(about));
  const { application } = about;
  // The dependencies are the two objects, not the address in them, so this runs when the question
  // appears or gets another contact or application, not at each keystroke.
  useEffect(() => {
    // Updates an address that hasn't been sent yet if the first applicant's address was corrected.
    if (application.home && livesWithFirst(contact)) shareHome(contact, application.home);
  }, [contact, application]);
  // The residence has to be replaced before shareHome is called, as that call links the address to
  // the contact's current residence. Answering no puts another residence in place through
  // otherHome, so that later edits don't touch the shared one.
  const copy = (copied: boolean) => {
    contact.residence = copied ? shared! : otherHome(contact.residence, about);
    if (copied) shareHome(contact, shared!.address);
  };
  // The answer isn't stored. It is derived from the contact by livesWithFirst, so it can't
  // disagree with the address.
  return shared && <YesNo label={nls.copyAddress} value={() => livesWithFirst(contact)} onChange={copy} />;
});

/**
 * Serves the current and the previous home. A rent or mortgage that is null or 0 isn't turned into
 * an amount, and the landlord's address is left out if no landlord was named.
 */
const residenceRows = (residence: Residence, accommodations: readonly Option[], about: AskingContact): SectionedRows => {
  const { address, accomodationType, stayingSince, landlord, monthlyRent, monthlyMortgage } = residence;
  const { currency } = about.application;
  return [
    { label: nls.address, value: reviewAddress(address) },
    { label: nls.stayingSince, value: stayingSince },
    { label: nls.accomodationType, value: accomodationType, options: accommodations },
    { label: nls.monthlyRent, value: monthlyRent && { amount: monthlyRent, currency } },
    { label: nls.monthlyMortgage, value: monthlyMortgage && { amount: monthlyMortgage, currency } },
    { label: nls.landlordname, value: landlord.name },
    { label: nls.landlordPhone, value: landlord.phone },
    !!landlord.name && { label: nls.landlord, value: reviewAddress(landlord.address) },
  ];
};
