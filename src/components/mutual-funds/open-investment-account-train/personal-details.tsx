/*
 * Shows the first step of the train, in which customers check and complete their personal data and
 * their identity document. The fields write straight into the view model's account data, so
 * nothing has to be copied when the step is left.
 */
import { observer } from "mobx-react-lite";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isInvestorName } from "../investor-name";
import { nls as shared } from "../orders/order.texts";
import { wrongNumber } from "./document-number";
import { personal as texts } from "./texts";
import type { OpeningViewModel } from "./view-model";

/**
 * A list that couldn't be read takes its field away, and with it the demand for a value that
 * nobody could choose. The component has to be an observer, as `failed` can change after the first
 * rendering.
 */
export const PersonalDetails = observer(({ vm }: { vm: OpeningViewModel }) => {
  const { personalDetails, identityInfo } = vm.openInvestmentAccountData;
  // The data must already contain one identity; its members are edited in place.
  const identity = identityInfo[0]!;
  // A rule returns the message for a wrong value and `false` for a right one.
  const named = (name: string) => !isInvestorName(name) && texts.nameError;
  return (
    <FormSection>
      <TextField label={texts.fullName} required maxLength={100} rule={named} {...field(personalDetails, "fullName")} />
      <BirthDateField label={texts.birthDate} required {...field(personalDetails, "birthDate")} />
      {!vm.genders.failed && (
        <SelectField
          label={texts.gender}
          required
          hideIfEmpty
          placeholder={shared.select}
          options={vm.genders}
          {...field(personalDetails, "gender")}
        />
      )}
      {!vm.identificationTypes.failed && (
        <SelectField
          label={texts.identificationType}
          required
          hideIfEmpty
          placeholder={shared.select}
          options={optionsFrom(vm.identificationTypes, (types) => types.filter(({ code }) => code !== "DOB"))}
          {...field(identity, "identificationType", (type, before) => {
            // At the first choice `before` is empty, so a number typed earlier is kept. Passport
            // to PAN empties it; choosing PAN again doesn't.
            if (before && type !== before) identity.value = ""; // the number belonged to the previous document
          })}
        />
      )}
      <TextField
        label={texts.identification}
        required
        maxLength={30}
        rule={(number) => wrongNumber(identity.identificationType, number)}
        {...field(identity, "value")}
      />
      <TextField label={texts.taxId} required maxLength={20} {...field(identity, "taxId")} />
      <TextField
        label={texts.spouseName}
        required
        maxLength={100}
        rule={(name) => !isInvestorName(name) && texts.spouseNameError}
        {...field(personalDetails, "spouseName", vm.renameRelative)}
      />
      <TextField label={texts.motherName} required maxLength={100} rule={named} {...field(personalDetails, "motherName")} />
    </FormSection>
  );
});
