import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { nls } from "@/resources/nls/address";
import { toSelectOption } from "../display/options";
import { dependentOptions } from "../fields/dependent-options";
import { field } from "../fields/field";
import { SelectField } from "../fields/select-field";
import { TextField } from "../fields/text-field";
import { fetchCountryList, fetchStates, placesByValue } from "./countries";
import { isPlaceName } from "./place-name";

export type AddressEntry = Record<"country" | "state" | "city" | "zipCode" | "line1" | "line2", string>;

export const emptyAddress = (): AddressEntry => ({ country: "", state: "", city: "", zipCode: "", line1: "", line2: "" });

interface Props {
  /** The record that the fields fill in. */
  address: AddressEntry;
  /** True if the record stores country and state by their values in the bank's lists, e.g. "India", not by their codes. */
  byValue?: boolean;
  hideState?: boolean;
  /** True if the country can't be changed. */
  countryFixed?: boolean;
  disabled?: boolean;
  /** Returns what is wrong with the state, for forms that accept only some states. */
  stateRule?: (state: string, country: string) => string | false;
  /** Returns what is wrong with the zip code, for countries with rules of their own. */
  zipRule?: (code: string, country: string) => string | false;
  /** Label of the city, if "City" isn't the right word. */
  town?: string;
  zipHelp?: string;
  /** Receives the name of the chosen country, for screens that show it. */
  onCountry?: (name: string) => void;
}

/** In the United States a zip code has five digits, which four more may follow. */
const codes: Record<string, RegExp> = { US: /^\d{5}(-?\d{4})?$/ };
/** Countries that don't use postal codes. */
const withoutCodes = /^(A[EGOW]|B[FIJOSWZ]|C[DFGIKM]|D[JM]|ER|FJ|G[DMQY]|HK|K[IMN]|M[LOR]|N[RU]|QA|RW|S[BLORTY]|T[DGKLOV]|UG|VU|YE|ZW)$/;
const anyCode = /^[a-z\d][a-z\d -]{1,9}$/i;

const grouped = (code: string): string =>
  code
    .replace(/\D/g, "")
    .match(/\d{1,5}/g)
    ?.join("-") ?? "";

/** Fields for a postal address in any country. */
export const AddressInput = observer(
  ({ address, byValue, hideState, countryFixed, disabled, stateRule, zipRule, town = nls.city, zipHelp, onCountry }: Props) => {
    // If the record is replaced, e.g. by another landlord's, the options depend on the new one.
    const places = useMemo(
      () =>
        dependentOptions(
          address,
          byValue ? placesByValue() : { country: fetchCountryList, state: ({ country }) => (hideState ? [] : fetchStates(country)) },
        ),
      [address, byValue, hideState],
    );
    const country = places.field("country");
    const state = places.field("state");
    return (
      <>
        <SelectField
          {...country}
          label={nls.country}
          required={nls.messages.country}
          hideIfEmpty
          disabled={disabled}
          readOnly={countryFixed}
          onChange={(code) => {
            country.onChange(code);
            onCountry?.(country.options.value?.map(toSelectOption).find(({ value }) => value === code)?.label ?? "");
          }}
        />
        {!hideState && (state.disabled || state.options.value?.length !== 0) && (
          <SelectField
            {...state}
            label={nls.state}
            required={nls.messages.state}
            rule={(chosen) => !!stateRule && stateRule(chosen, address.country)}
            disabled={disabled || state.disabled}
          />
        )}
        <TextField
          label={town}
          required={nls.messages.city}
          rule={(city) => !isPlaceName(city) && nls.messages.city}
          maxLength={35}
          disabled={disabled}
          {...field(address, "city")}
        />
        <TextField
          label={nls.zipCode}
          help={zipHelp}
          required={!withoutCodes.test(address.country) && nls.messages.zipcode}
          rule={(code) => zipRule?.(code, address.country) || (!(codes[address.country] ?? anyCode).test(code) && nls.messages.zipcode)}
          onLeave={() => {
            if (address.country === "US") address.zipCode = grouped(address.zipCode);
          }}
          maxLength={10}
          disabled={disabled}
          autoComplete="postal-code"
          {...field(address, "zipCode")}
        />
        <TextField
          label={nls.address1}
          required={nls.messages.address}
          maxLength={35}
          disabled={disabled}
          autoComplete="address-line1"
          {...field(address, "line1")}
        />
        <TextField label={nls.address2} maxLength={35} disabled={disabled} autoComplete="address-line2" {...field(address, "line2")} />
      </>
    );
  },
);
