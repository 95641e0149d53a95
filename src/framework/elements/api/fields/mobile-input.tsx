import { TextInput } from "@mantine/core";
import { IconChevronDown } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { nls } from "@/resources/nls/quma-locale";
import styles from "./amount-input.module.css";
import { field } from "./field";
import { diallingCodeOf, diallingCountries, homeCountry, type MobileNumber } from "./mobile-number";
import { useField } from "./use-field";

interface Props {
  label: string;
  /** Label of the list of dialling codes. */
  country: string;
  mobile: MobileNumber;
  /** True if landline numbers are accepted, too. */
  landline?: boolean;
  /** The error for a missing or invalid number, instead of the usual text. */
  invalid?: string;
  help?: string;
}

/** True if a North American number doesn't have exactly ten digits. */
const isTooShort = (number: string, mobile: MobileNumber) => diallingCodeOf(mobile) === "1" && number.replace(/\D/g, "").length !== 10;

/**
 * Removes spaces and punctuation from a number such as "(512) 555-0134", and the dialling code, which is already shown before it. Without
 * "+" or "00", the code is removed only if ten digits follow, as it may be the beginning of the number itself.
 */
const bare = (written: string, mobile: MobileNumber) =>
  written.replace(/[\s().-]/g, "").replace(new RegExp(`^((\\+|00)${diallingCodeOf(mobile)}|${diallingCodeOf(mobile)}(?=\\d{10}$))`), "");

/** A mobile number of any country. */
export const MobileInput = observer(({ label, country, mobile, landline, invalid, help }: Props) => {
  const [countries] = useState(() => diallingCountries(mobile.country));
  const { value, change, control } = useField<string>({
    label,
    required: invalid ?? true,
    validator: landline ? "Validate_Phone_No" : mobile.country === homeCountry ? "MOBILE_NO" : "NUMBERS",
    invalid,
    help,
    rule: (number) => isTooShort(number, mobile) && (invalid ?? nls.MOBILE_NO),
    ...field(mobile, "number"),
  });
  return (
    <TextInput
      {...control}
      type="tel"
      autoComplete="tel-national"
      value={value ?? ""}
      onChange={(event) => change(bare(event.currentTarget.value, mobile))}
      leftSectionWidth="5.5rem"
      leftSectionPointerEvents="all"
      leftSection={
        <span className={styles.currency}>
          +{diallingCodeOf(mobile)}
          <IconChevronDown size={14} aria-hidden />
          <select
            aria-label={country}
            value={mobile.country}
            onChange={(event) => {
              mobile.country = event.currentTarget.value;
            }}
          >
            {countries.map(({ code, description }) => (
              <option key={code} value={code}>
                {description}
              </option>
            ))}
          </select>
        </span>
      }
    />
  );
});
