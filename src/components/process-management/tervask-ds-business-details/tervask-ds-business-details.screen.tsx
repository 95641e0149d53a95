/*
 * Defines one step of the loan application, in which the company's business and key figures are
 * entered. The first function puts a filled-up record into the application's payload and wraps the
 * currency fetch in a reading. Both `fields` and `rows` then work on that same record, so the rows
 * show what the form holds and nothing has to be copied back on submit.
 */
import { reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import { localCurrency } from "@/base-models/money";
import { optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchBankCurrencies } from "@/records/currencies";
import type { LoanApplication } from "../loan-application";
import { nls } from "./texts";

const texts = nls.businessDetails;

/** Fields for the company's business and its key figures. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<LoanApplication>>) => {
    const { payload } = rootModel.productData;
    // The amounts start as null instead of 0, so a figure that hasn't been entered differs from a
    // real zero; `rows` depends on that. The result is assigned to the payload first, and the view
    // model takes it from there, so the form edits the object that the application holds.
    payload.businessDetails = restoreEmpty(payload.businessDetails, {
      businessNature: "",
      turnoverCurrency: localCurrency(),
      operatingProfit: null,
      netProfit: null,
      balanceSheetSize: null,
      licenseNumber: "",
    });
    return viewModel({
      details: payload.businessDetails,
      currencies: reading(fetchBankCurrencies),
    });
  },
  {
    reads: "currencies",
    // All three amounts take their currency from `details.turnoverCurrency`, so one choice in the
    // select field applies to them together. The two profits are `signed` because a year can end
    // in a loss; the balance sheet size isn't. Only the licence number may be left out.
    fields: ({ details, currencies }) => (
      <FormSection help={texts.businessDetailsDescription}>
        <SelectField label={texts.businessNature} required options={optionsOf(texts.natures)} {...field(details, "businessNature")} />
        <SelectField label={texts.turnoverccy} required options={currencies} {...field(details, "turnoverCurrency")} />
        <AmountInput
          label={texts.OperatingProfit}
          placeholder={texts.placeholderProfit}
          required
          signed
          currency={details.turnoverCurrency}
          keepAmount
          {...field(details, "operatingProfit")}
        />
        <AmountInput
          label={texts.currentYearNetProfit}
          placeholder={texts.placeholderYear}
          required
          signed
          currency={details.turnoverCurrency}
          keepAmount
          {...field(details, "netProfit")}
        />
        <AmountInput
          label={texts.balanceSheetSize}
          placeholder={texts.placeholderBalance}
          required
          currency={details.turnoverCurrency}
          keepAmount
          {...field(details, "balanceSheetSize")}
        />
        <TextField
          label={texts.placeholdetExport}
          placeholder={texts.exportImportLicenceNo}
          maxLength={20}
          {...field(details, "licenseNumber")}
        />
      </FormSection>
    ),
    rows: ({ details }) => {
      // Compares with null because a truth test would also drop a zero: a profit of 0 in EUR gives
      // `{ amount: 0, currency: "EUR" }`, while null gives false and so no amount.
      const amount = (value: number | null) => value != null && { amount: value, currency: details.turnoverCurrency };
      return [
        { label: texts.businessNature, value: details.businessNature, options: optionsOf(texts.natures) },
        { label: texts.turnoverccy, value: details.turnoverCurrency },
        { label: texts.OperatingProfit, value: amount(details.operatingProfit) },
        { label: texts.currentYearNetProfit, value: amount(details.netProfit) },
        { label: texts.balanceSheetSize, value: amount(details.balanceSheetSize) },
        { label: texts.placeholdetExport, value: details.licenseNumber },
      ];
    },
  },
);
