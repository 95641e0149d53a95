/*
 * Asks for the country and then the number, and keeps both in the record passed as `value`. The
 * country also determines the dialling code shown before the number and the validator: `MOBILE_NO`
 * for `home`, `NUMBERS` for other countries.
 */
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { field } from "./field";
import { diallingCodeOf, diallingCountries, home, type MobileNumber } from "./mobile-number";
import { SelectField } from "./select-field";
import { TextField } from "./text-field";

interface Props {
  label: string;
  /** The label of the country that the number belongs to. */
  country: string;
  /**
   * Has to be observable, as the prefix and the validator follow changes made within it.
   */
  value: MobileNumber;
  help?: string;
}

/** A mobile number of any country. */
export const MobileInput = observer(({ label, country, value, help }: Props) => {
  const countries = useMemo(diallingCountries, []);
  return (
    <>
      <SelectField label={country} options={countries} required {...field(value, "country")} />
      <TextField
        label={label}
        help={help}
        required
        validator={value.country === home ? "MOBILE_NO" : "NUMBERS"}
        prefix={`+${diallingCodeOf(value)}`}
        inputMode="tel"
        autoComplete="tel-national"
        {...field(value, "number")}
      />
    </>
  );
});
