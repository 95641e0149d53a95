import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { type OptionsState, optionsFrom, toSelectOption } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { MobileInput } from "@/framework/elements/api/fields/mobile-input";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { Phone } from "./contact";
import { nls } from "./texts";

const phoneNumbers: Record<string, string> = nls.phoneNumbers;

interface Props {
  phone: Phone;
  /** The applicant's other phone number, which must have another type. */
  other: Phone;
  types: OptionsState;
  /** True if the type can't be chosen. The label of the number then contains it. */
  fixed: boolean;
  /** The country whose dialling code is preset until a number is entered. */
  country: string;
}

export const PhoneFields = observer(({ phone, other, types, fixed, country }: Props) => {
  useEffect(() => {
    if (!phone.phone.number) phone.phone.country = country;
  }, [phone, country]);
  const options = types.value?.map(toSelectOption);
  const { type } = phone;
  const changeType = () => {
    if (!type) return; // the number may have been entered before its type
    phone.phone.number = "";
    phone.contactId = undefined;
  };
  return (
    <>
      {!fixed && (
        <SelectField
          label={nls.phoneType}
          options={optionsFrom(types, () => options?.filter(({ value }) => value !== other.type))}
          required={nls.messages.phoneType}
          hideIfEmpty={!options?.length}
          {...field(phone, "type", changeType)}
        />
      )}
      <MobileInput
        label={(fixed && phoneNumbers[phone.type]) || nls.phone}
        country={nls.diallingCode}
        mobile={phone.phone}
        landline={phone.type !== "HMO"}
        invalid={nls.messages.phoneNumber}
      />
    </>
  );
});
