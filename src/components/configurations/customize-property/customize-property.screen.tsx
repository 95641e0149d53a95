/*
 * Shows a form for a new property of one category and sends it to the bank. The view model keeps
 * one observable `property` that the fields edit, and its type decides which fields appear and
 * which rules apply. `wrongWith` is the shared check, used both by the value fields and by the
 * button that tests a value on request. After a save, the text in `outcome` opens a dialog, and
 * closing that dialog leaves the page.
 */
import { Button, Group } from "@mantine/core";
import { observable, toJS } from "mobx";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { getValidator, type ValidatorName, validate } from "@/base-models/validations";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { optionsOf, yesNoOptions } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Changed, outcomeOf } from "../model";
import { nls } from "./texts";

/**
 * Used for both length fields, because `wrongWith` turns them into numbers. A text such as "abc"
 * would become NaN, and as comparisons with NaN are false, every value that isn't empty would be
 * refused.
 */
const digits = getValidator("NUMBERS");
/** The rules that only texts can have. */
const noRules = { validator: "" as ValidatorName | "", minLength: "", maxLength: "" };

/** True if an address can be tested: a page of the bank, or one on the web. */
const canBeTried = (address: string) => /^(https?:\/\/|\/(?!\/))/.test(address);

/**
 * The category goes into the address and isn't added to the body, which is the property as given.
 */
const create = (categoryId: string, property: object): Promise<Answer<Changed>> =>
  baseService.add({ url: "configurations/base/{categoryId}/customProperties", body: property }, { categoryId });

const customizeProperty = ({ params: { categoryId }, dashboard }: ComponentParams<{ categoryId: string }>) =>
  viewModel({
    property: observable({
      propertyId: "",
      propertyValue: "",
      type: "",
      title: "",
      required: "N",
      ...noRules,
      defaultValue: "",
    }),
    // The rules are cleared on every change of type, since their fields are hidden for other types
    // but `save` sends the whole property. The values are cleared only when changing to or from
    // FLAG: a "Y" from the radio buttons makes no sense as a text, whereas a value typed for TEXT
    // is kept for URL.
    chooseType(type: string, before: string) {
      Object.assign(this.property, noRules);
      if ([type, before].includes("FLAG")) Object.assign(this.property, { propertyValue: "", defaultValue: "" });
    },
    /** The result of a check. An error is shown at its field instead. */
    checked: "",
    outcome: "",

    // Returns the error text, or something falsy if the value is acceptable. An empty value passes
    // here, as `required` is handled by the field. An empty minimum counts as 0 and an empty
    // maximum as no limit. With "3" and "5", the value "ab" fails because its length is 2, and
    // "abcd" goes on to the chosen validator, if there is one.
    wrongWith(value: string) {
      const { type, validator, minLength, maxLength } = this.property;
      if (type !== "TEXT" || !value) return false;
      const fits = value.length >= Number(minLength) && value.length <= Number(maxLength || Number.POSITIVE_INFINITY);
      return (!fits || (validator && !!validate(getValidator(validator), value))) && nls.invalid;
    },
    // The empty case has to come first: `wrongWith` accepts an empty value, so it would otherwise
    // be reported as valid.
    validate() {
      const { propertyValue } = this.property;
      this.checked = !propertyValue ? nls.nothingToCheck : this.wrongWith(propertyValue) ? "" : nls.valid;
    },
    // `toJS` turns the observable into a plain object for the request. If the request rejects,
    // `outcome` isn't set, so the dialog stays closed and the entries remain in the form.
    async save() {
      this.outcome = outcomeOf(await create(categoryId, toJS(this.property)));
    },
    // Runs when the dialog is closed, so the user can read the bank's answer before the details
    // disappear.
    leave() {
      this.outcome = "";
      dashboard.hideDetails();
    },
  });

/** Creates a property with rules for its value, which the bank also applies to later changes. */
export default screen(
  customizeProperty,
  (vm) => {
    const { property } = vm;
    return (
      <>
        <FormPage submit={nls.save} onSubmit={vm.save}>
          <FormSection>
            <TextField label={nls.propertyId} required {...field(property, "propertyId")} />
            <TextField label={nls.title} required {...field(property, "title")} />
            <SelectField
              label={nls.type}
              required={nls.selectType}
              options={optionsOf(nls.types)}
              {...field(property, "type", vm.chooseType)}
            />
            <RadioField label={nls.required} required options={yesNoOptions} {...field(property, "required")} />
            {property.type === "TEXT" && (
              <>
                <SelectField
                  label={nls.validator}
                  required={nls.selectValidator}
                  options={optionsOf(nls.validators)}
                  {...field(property, "validator")}
                />
                <TextField label={nls.minLength} validator={digits} inputMode="numeric" {...field(property, "minLength")} />
                <TextField label={nls.maxLength} validator={digits} inputMode="numeric" {...field(property, "maxLength")} />
              </>
            )}
            {property.type === "FLAG" ? (
              <RadioField label={nls.propertyValue} required options={yesNoOptions} {...field(property, "propertyValue")} />
            ) : (
              <>
                <TextField
                  label={nls.propertyValue}
                  required={property.required === "Y"}
                  rule={vm.wrongWith}
                  {...field(property, "propertyValue")}
                />
                <TextField label={nls.defaultValue} rule={vm.wrongWith} {...field(property, "defaultValue")} />
              </>
            )}
            <Group>
              {property.type === "TEXT" && (
                <Button variant="default" onClick={vm.validate}>
                  {nls.validate}
                </Button>
              )}
              {property.type === "URL" && canBeTried(property.propertyValue) && (
                <Button variant="default" component="a" href={property.propertyValue} target="_blank" rel="noopener noreferrer">
                  {nls.test}
                </Button>
              )}
              <span aria-live="polite">{vm.checked}</span>
            </Group>
          </FormSection>
        </FormPage>
        {vm.outcome && (
          <InfoDialog title={nls.confirmation} onClose={vm.leave}>
            {vm.outcome}
          </InfoDialog>
        )}
      </>
    );
  },
  { heading: nls.header },
);
