/*
 * Defines the step of the loan application that describes the machinery to be bought. The first
 * function fills up the equipment record and stores it in the application's payload. The form
 * edits that record directly, and `rows` lists the same values for display. Nothing is fetched
 * here, so there's no reading to wait for.
 */
import { getDate } from "@/base-models/dates";
import { restoreEmpty } from "@/base-models/left-out";
import { entered } from "@/components/credit-facility/request-fields";
import { AnyAmount, noAmount } from "@/components/mutual-funds/open-investment-account-train/any-amount";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import type { ComponentParams } from "@/framework/screen";
import type { LoanApplication } from "../loan-application";
import { nls } from "./texts";

const texts = nls.equipmentDetails;

/** Fields for the machinery that is financed by the loan. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<LoanApplication>>) => {
    const { payload } = rootModel.productData;
    // The year and the date start as null, as neither has a natural empty value. `noAmount()`
    // gives the record an amount object from the start, because `AnyAmount` below is handed that
    // object itself instead of a `field` binding. Storing the result in the payload makes the
    // form's entries part of the application.
    payload.equipmentDetails = restoreEmpty(payload.equipmentDetails, {
      machineryType: "",
      machineDetails: "",
      yearOfManufacture: null,
      purchaseDate: null,
      manufacturer: "",
      modelNumber: "",
      purpose: "",
      assetValue: noAmount(),
      remarks: "",
    });
    // A plain object is enough here: this step has no state of its own, and what changes lives in
    // the payload's record.
    return { details: payload.equipmentDetails };
  },
  {
    // The year of manufacture runs from 1900 to the current year, which is worked out at each
    // rendering: on a day in 2025, `max` is 2025. Machine details, purchase date, model number and
    // remarks may be left out; the other fields are required. The maximum lengths differ by field:
    // 80 for most texts, 40 for the model number and 400 for the remarks.
    fields: ({ details }) => (
      <FormSection help={texts.description}>
        <TextField
          label={texts.machineryType}
          placeholder={texts.placeholders.machineryType}
          required
          maxLength={80}
          {...field(details, "machineryType")}
        />
        <TextField
          label={texts.machineDetails}
          placeholder={texts.placeholders.machineDetails}
          maxLength={80}
          {...field(details, "machineDetails")}
        />
        <NumberField
          label={texts.yearOfManufacture}
          placeholder={texts.placeholders.yearOfManufacture}
          required
          min={1900}
          tooManyDecimals={texts.onlyNumber}
          max={getDate().getFullYear()}
          {...field(details, "yearOfManufacture")}
        />
        <DateField label={texts.purchaseDate} {...field(details, "purchaseDate")} />
        <TextField
          label={texts.manufacturer}
          placeholder={texts.placeholders.manufacturer}
          required
          maxLength={80}
          {...field(details, "manufacturer")}
        />
        <TextField
          label={texts.modelNumber}
          placeholder={texts.placeholders.modelNumber}
          maxLength={40}
          {...field(details, "modelNumber")}
        />
        <TextField label={texts.purpose} placeholder={texts.placeholders.purpose} required maxLength={80} {...field(details, "purpose")} />
        <AnyAmount label={texts.assetValue} placeholder={texts.placeholders.assetValue} required value={details.assetValue} />
        <TextArea label={texts.remarks} placeholder={texts.placeholders.remarks} maxLength={400} {...field(details, "remarks")} />
      </FormSection>
    ),
    // The year goes into its row as text, "2019", so that it isn't treated as a quantity; a year
    // that hasn't been entered stays null. The asset value passes through `entered`, as it's an
    // amount object that the form creates even before the user has typed anything.
    rows: ({ details }) => [
      { label: texts.machineryType, value: details.machineryType },
      { label: texts.machineDetails, value: details.machineDetails },
      { label: texts.yearOfManufacture, value: details.yearOfManufacture && String(details.yearOfManufacture) },
      { label: texts.purchaseDate, value: details.purchaseDate },
      { label: texts.manufacturer, value: details.manufacturer },
      { label: texts.modelNumber, value: details.modelNumber },
      { label: texts.purpose, value: details.purpose },
      { label: texts.assetValue, value: entered(details.assetValue) },
      { label: texts.remarks, value: details.remarks },
    ],
  },
);
