/*
 * Draws the form for a biller in four sections: details, address, the labels that identify a
 * customer, and payment terms. Each input is bound with field to a property of the one observable
 * biller, so a change in one input can show, hide, disable or reset others. The lists for
 * categories, currencies, payment methods and countries are read from the bank, while the fixed
 * choices come from the texts. Rules return a message to show or false if the value will do.
 */
import { observer } from "mobx-react-lite";
import { joinTexts, withLabel } from "@/base-models/formatters";
import { paymentSources } from "@/framework/elements/api/accounts/payment-sources";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { fetchCountryList } from "@/framework/elements/api/places/countries";
import { fetchBillerCategories } from "@/records/billers";
import { nls } from "../biller-onboarding.texts";
import { images } from "../images";
import { type BillerForm, fetchCurrency, fetchPaymentMethods, type Label, newLabel } from "../model";

const { heading, labels, paymentTerms, billerSpecification, disclaimer, messages } = nls;

/**
 * The anchors make one character outside the set enough to fail the whole text. "Smith & Sons"
 * passes, but "Smith's" fails because of the apostrophe.
 */
const words = /^[A-Za-z0-9&,/\-" ]+$/;
/**
 * Only unaccented Latin letters and spaces match: "Pune" passes, but "São Paulo" and "St. Ives"
 * fail.
 */
const letters = /^[A-Za-z ]+$/;
/**
 * Spaces are accepted but hyphens aren't, so "411 001" passes and "411-001" fails.
 */
const digitsAndLetters = /^[A-Za-z0-9 ]+$/;

/**
 * Makes a rule for a text field out of a pattern: the message if the text doesn't match, otherwise
 * false. The patterns are shared between fields and renders, so they must stay without the g flag,
 * with which test would remember its last position and give varying answers.
 */
const must = (pattern: RegExp, message: string) => (value: string) => !pattern.test(value) && message;

/** Checks the label of an identifier, which customers see above its field. */
const labelRule = (label: string): string | false =>
  (!/^[A-Za-z0-9 %&'()*+,\-./:;_]*$/.test(label) && messages.invalidSpecificationLabel) || (label.length > 20 && messages.labelTooLong);

/**
 * Works on the start of the code, so it's true for PRESENTMENT_PAYMENT and for any other type that
 * begins the same way. The field for the sample bill and the one for the buffer days both depend
 * on it, so a new type that includes presentment has to keep this prefix.
 */
const presents = ({ type }: BillerForm) => type.startsWith("PRESENTMENT");

/**
 * Sums up one label for the list of rows. Positions count from 0 but are shown from 1, so the row
 * at 0 is titled with the number 1. The codes of the data type and the requirement are put into
 * words, and the maximum length can be null, as it is for a new date.
 */
const summaryOf = ({ label, datatype, requirement, maxLength }: Label, at: number) =>
  withLabel(`${labels.billerLabel} ${at + 1}`, joinTexts([label, nls.datatypes[datatype], nls.requirement[requirement], maxLength]));

/**
 * The component observes the biller and redraws when a property that it reads changes. Choosing
 * another type also empties the payment options, the buffer days and the chosen sample file,
 * because what was entered for the old type may not suit the new one. The type can't be changed
 * once the biller has an ID, and a request for a change doesn't carry it either.
 */
export const BillerFields = observer(({ biller }: { biller: BillerForm }) => {
  // Each list has a reading of its own. The categories and countries still have to be mapped to
  // values and labels, while the currencies and payment methods are passed to their fields as they
  // come.
  const categories = useReading(fetchBillerCategories);
  const currencies = useReading(fetchCurrency);
  const methods = useReading(fetchPaymentMethods);
  const countries = useReading(fetchCountryList);
  // This is the same nested object, not a copy, so the address fields write straight into the
  // biller.
  const { address } = biller;
  // What depends on the form's state is handled in different ways. The sample bill is left out
  // unless the type includes presentment, while the buffer days stay visible but disabled. The
  // maximum length is left out for dates. The validation URL is shown for ONLINE only, and hiding
  // it doesn't clear it: the text stays in the form, and sentOf leaves it out of the request.
  // There are 1 to 10 labels, with no two alike; with 9 the help is the usual one, and at 10 it
  // becomes the message about the limit.
  return (
    <>
      <FormSection heading={heading.billerdetails} help={disclaimer.createBillerDetail}>
        <TextField
          label={labels.billerName}
          required={messages.requiredMessage}
          rule={must(words, messages.invalidBillerName)}
          maxLength={80}
          {...field(biller, "name")}
        />
        <SelectField
          label={labels.billerType}
          required={messages.requiredMessage}
          disabled={!!biller.id}
          options={optionsOf(nls.types)}
          {...field(biller, "type", () => Object.assign(biller, { allowed: [], autoPayBufferDays: null, sampleFile: [] }))}
        />
        <SelectField
          label={labels.billerCategory}
          required={messages.requiredMessage}
          help={
            <>
              {disclaimer.categoryInfo}{" "}
              <ScreenLink size="sm" to="manage-category">
                {disclaimer.manageCategory}
              </ScreenLink>
            </>
          }
          options={optionsFrom(categories, (all) => all.map(({ id, name }) => ({ value: id, label: name })))}
          storedLabel={() => biller.categoryName}
          {...field(biller, "categoryId", (id) => {
            // The list may not have been read yet, or may lack this ID, and then nothing is found.
            const chosen = categories.value?.find((one) => one.id === id);
            // The name has to follow the ID, because the review and the select's stored label show
            // categoryName and don't look it up. If "12" is listed as Water, the name becomes
            // Water. If the ID isn't found, the name falls back to that of the biller's stored
            // place, or to undefined if it has no place.
            biller.categoryName = chosen ? chosen.name : biller.place?.categoryName;
          })}
        />
        <SelectField
          label={labels.billerCurrency}
          required={messages.requiredMessage}
          options={currencies}
          {...field(biller, "currency")}
        />
        <RadioField label={labels.billerStatus} options={optionsOf(nls.statuses)} {...field(biller, "status")} />
        {presents(biller) && (
          <FileInput
            label={labels.billerImage}
            choose={labels.chooseFile}
            kept={biller.sampleBill}
            {...images}
            {...field(biller, "sampleFile")}
          />
        )}
        <FileInput label={labels.billerLogo} choose={labels.chooseFile} kept={biller.logo} {...images} {...field(biller, "logoFile")} />
      </FormSection>
      <FormSection heading={heading.billerAddress} help={disclaimer.createBillerAddress}>
        <TextField
          label={labels.address1}
          required={messages.requiredMessage}
          rule={must(words, messages.invalidAddress)}
          {...field(address, "line1")}
        />
        <TextField label={labels.address2} rule={must(words, messages.invalidAddress)} {...field(address, "line2")} />
        <TextField label={labels.address3} rule={must(words, messages.invalidAddress)} {...field(address, "line3")} />
        <TextField
          label={labels.city}
          required={messages.requiredMessage}
          rule={must(letters, messages.invalidCity)}
          {...field(address, "city")}
        />
        <TextField label={labels.state} rule={must(letters, messages.invalidState)} {...field(address, "state")} />
        <SelectField
          label={labels.country}
          required={messages.requiredMessage}
          options={optionsFrom(countries, (all) => all.map(({ code, description }) => ({ value: code, label: description || code })))}
          {...field(address, "country")}
        />
        <TextField label={labels.zipCode} rule={must(digitsAndLetters, messages.invalidZipCode)} {...field(address, "zipCode")} />
        <TextField
          label={labels.billerLocation}
          required={messages.requiredMessage}
          rule={must(letters, messages.invalidLocation)}
          {...field(biller, "areaName")}
        />
      </FormSection>
      <FormSection heading={heading.specifications} help={disclaimer.createBillerSpecifications}>
        <RowsField<Label>
          label={heading.specifications}
          help={biller.specifications.length < 10 ? disclaimer.specification : messages.specificationLimit}
          add={labels.addRow}
          min={1}
          max={10}
          newRow={newLabel}
          summary={summaryOf}
          unique={({ label }) => label}
          duplicate={messages.uniqueLabel}
          {...field(biller, "specifications")}
        >
          {(label) => (
            <>
              <TextField label={labels.billerLabel} required={messages.requiredMessage} rule={labelRule} {...field(label, "label")} />
              <SelectField
                label={billerSpecification.specificationType}
                required
                options={optionsOf(nls.datatypes)}
                {...field(label, "datatype")}
              />
              {label.datatype !== "DATE" && (
                <NumberField
                  label={billerSpecification.maxLength}
                  required
                  min={1}
                  max={100}
                  tooManyDecimals={messages.invalidMaxlength}
                  {...field(label, "maxLength")}
                />
              )}
              <RadioField label={billerSpecification.requirement} options={optionsOf(nls.requirement)} {...field(label, "requirement")} />
            </>
          )}
        </RowsField>
      </FormSection>
      <FormSection heading={heading.paymentTerms} help={disclaimer.createBillerPaymentNote}>
        <CheckboxGroup label={paymentTerms.paymentAllowed} options={optionsOf(nls.allowed)} {...field(biller, "allowed")} />
        <CheckboxGroup
          label={paymentTerms.paymentMethods}
          required={messages.requiredMessage}
          options={methods}
          storedLabel={(method) => paymentSources[method]?.label}
          {...field(biller, "methods")}
        />
        <TextField
          label={paymentTerms.accountNumber}
          rule={must(/^[A-Za-z0-9]+$/, messages.invalidAcccountNumber)}
          maxLength={34}
          {...field(biller, "accountNumber")}
        />
        <NumberField
          label={paymentTerms.bufferDays}
          disabled={!presents(biller)}
          min={0}
          max={60}
          tooManyDecimals={messages.autoBufferValidation}
          {...field(biller, "autoPayBufferDays")}
        />
        <RadioField label={labels.validationType} options={optionsOf(nls.validations)} {...field(biller, "validationType")} />
        {biller.validationType === "ONLINE" && (
          <TextField
            label={labels.validationUrl}
            required={messages.invalidUrl}
            rule={(address) => !/^https:\/\/[^\s/]+\.[^\s]+$/.test(address) && messages.invalidUrl}
            {...field(biller, "validationUrl")}
          />
        )}
      </FormSection>
    </>
  );
});
