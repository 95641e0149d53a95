/*
 * Draws the inputs of a postal address, each bound to the object that the caller passes in.
 * Country and state share one set of dependent options, and the state becomes free text when the
 * chosen country has an empty list of states.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { PostalAddress } from "@/records/locations";
import { nls } from "@/resources/nls/address";
import { dependentOptions } from "../fields/dependent-options";
import { field } from "../fields/field";
import { SelectField } from "../fields/select-field";
import { TextField } from "../fields/text-field";
import { places } from "./countries";

/** Fields for an address that administrators maintain. All are optional, and the texts aren't checked. */
export const PlainAddress = observer(({ address }: { address: PostalAddress }) => {
  // Created once per mount, so the options stay with the first `address`, while the text fields
  // follow the present one. Remount the component to edit another address.
  const [choices] = useState(() => dependentOptions(address, places));
  // An undefined `options.value` isn't an empty list: only a length of 0 turns the state into a
  // text field.
  const state = choices.field("state");
  const text = (label: string, member: keyof PostalAddress) => <TextField label={label} maxLength={40} {...field(address, member)} />;
  return (
    <>
      {text(nls.address1, "line1")}
      {text(nls.address2, "line2")}
      {text(nls.address3, "line3")}
      {text(nls.address4, "line4")}
      {text(nls.city, "city")}
      <SelectField label={nls.country} {...choices.field("country")} />
      {address.country && state.options.value?.length === 0 ? text(nls.state, "state") : <SelectField label={nls.state} {...state} />}
      {text(nls.zipCode, "zipCode")}
    </>
  );
});
