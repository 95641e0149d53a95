/*
 * Renders the inputs for one home, bound directly to the residence object that is passed in. The
 * settings, the product and the chosen type of accommodation decide what appears: a rented home
 * can show rent and landlord, another chosen type the mortgage question. Choosing a type also runs
 * newHome, so costs and landlord entered for the former type don't linger in fields that are no
 * longer shown. PlaceFields draws both the home's and the landlord's address.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { getDate } from "@/base-models/dates";
import type { OptionsState } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type AddressEntry, AddressInput } from "@/framework/elements/api/places/address-input";
import { nls as stateTexts } from "@/resources/nls/state-of-residence";
import { type AskingContact, isRented, mayHaveMortgage, newHome, type Residence } from "./contact";
import { nls } from "./texts";

interface Props {
  /**
   * Changed in place by newHome, so pass the object held by the contact, not a copy.
   */
  residence: Residence;
  about: AskingContact;
  accommodations: OptionsState;
  heading: string;
  help?: string;
  /** Only for the present home: checks since when the person has lived there, and returns an error message. */
  checkStay?: DateFieldProps["check"];
  /** The state where the home must be, as the product was chosen for this state. */
  state?: string;
  /** Shown above the address. */
  children?: ReactNode;
}

/** Fields for a home: its address and type and, if the bank asks for them, the costs and the landlord. */
export const ResidenceFields = observer((props: Props) => {
  const { residence, about, accommodations, heading, help, checkStay, state, children } = props;
  const { Since, housingCost, landlord: asksLandlord } = about.settings;
  // Costs are asked only with checkStay, which marks the present home, because saveContact sends
  // no costs for a previous one.
  const asksCost = housingCost && !!checkStay;
  const { currency } = about.application;
  // Read again on each render, as newHome replaces this object; inputs bound to the former one
  // would change a landlord that is no longer saved.
  const { landlord } = residence;
  // Built once for two possible places: the landlord's section if the market asks for the
  // landlord, otherwise the end of the home's section. With type "REN" and product class "LOANS"
  // this is the input; with a product class that isn't lent it is false, and React shows nothing.
  const rent = asksCost && isRented(residence, about) && (
    <AmountInput label={nls.monthlyRent} currency={currency} required {...field(residence, "monthlyRent")} />
  );
  // The landlord's section doesn't depend on checkStay: a rented previous home shows it too, and
  // contactRecord sends those details. Its address gets no state, so the rule for the product's
  // state applies to the home alone.
  return (
    <>
      <FormSection heading={heading} help={help}>
        {children}
        <PlaceFields address={residence.address} about={about} state={state} />
        {Since && checkStay && (
          <Since
            label={nls.stayingSince}
            required={nls.messages.stayingSince}
            max={getDate()}
            check={checkStay}
            {...field(residence, "stayingSince")}
          />
        )}
        <SelectField
          label={nls.accomodationType}
          options={accommodations}
          required={nls.messages.accomodationType}
          hideIfEmpty
          {...field(residence, "accomodationType", () => newHome(residence, about))}
        />
        {asksCost && mayHaveMortgage(residence, about) && (
          <YesNo label={nls.mortgageToggleText} {...field(residence, "paysMortgage")}>
            <AmountInput label={nls.monthlyMortgage} currency={currency} required {...field(residence, "monthlyMortgage")} />
          </YesNo>
        )}
        {!asksLandlord && rent}
      </FormSection>
      {asksLandlord && isRented(residence, about) && (
        <FormSection heading={nls.landlord}>
          {rent}
          <TextField label={nls.landlordname} maxLength={80} required {...field(landlord, "name")} />
          <TextField label={nls.landlordPhone} validator="Validate_Phone_No" required {...field(landlord, "phone")} />
          <PlaceFields address={landlord.address} about={about} />
        </FormSection>
      )}
    </>
  );
});

/** Fields for an address, as this market writes it. */
export const PlaceFields = ({ address, about: { settings }, state }: { address: AddressEntry; about: AskingContact; state?: string }) => (
  <AddressInput
    address={address}
    hideState={!settings.state}
    countryFixed={settings.countryFixed}
    stateRule={(chosen) => !!state && chosen !== state && stateTexts.wrongStateMsg}
  />
);
