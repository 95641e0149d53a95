/*
 * Downloads an account's transactions for a chosen period as a file. The formats are read for the
 * screen and offered in the select field; the form then checks the period, and download sends the
 * account, dates and format.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { baseService } from "@/base-models/service-base";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls } from "./texts";

/**
 * The result is a file rather than data, so the promise carries no value.
 */
const requestHistoricalStatement = (accNo: string, fromDate: string, toDate: string, media: string, mediaFormat: string): Promise<void> =>
  baseService.downloadFile(
    {
      url: "accounts/{type}/{accNo}/transactions",
      query: { searchBy: "LNT", fromDate, toDate, transactionType: "A", noOfTransactions: 111111, media, mediaFormat },
    },
    { type: "demandDeposit", accNo },
  );

/**
 * In years, counted from the start date.
 */
const longest = 2;

/**
 * Returns the text of the fault, or undefined if the period is allowed. The dates are compared as
 * text, which gives the right order because year, month and day come in that order with fixed
 * widths.
 */
function periodFault(fromDate: string, toDate: string): string | undefined {
  if (fromDate > toDate) return nls.errorFromGreaterThanTo;
  const [year = "", ...day] = fromDate.split("-");
  // From 2022-03-15 the last day allowed is 2024-03-15. From 2024-02-29 the bound is "2026-02-29",
  // which is no real date but still sorts between 28 February and 1 March.
  return toDate > [Number(year) + longest, ...day].join("-") ? nls.error2Years : undefined;
}

const historicalStatement = () =>
  viewModel({
    account: null as Account | null,
    fromDate: "",
    toDate: "",
    /** The file formats. `code` is the format, e.g. `csv`, and `value` its media type. */
    formats: reading(() => enumeration("mediatype")),
    format: "",

    download() {
      // The field stores just the code, so the entry is looked up again to get the media type that
      // the request needs as well.
      const format = this.formats.value!.find(({ code }) => code === this.format)!;
      return requestHistoricalStatement(this.account!.id.value, this.fromDate, this.toDate, format.value ?? "", format.code);
    },
  });

export default screen(
  historicalStatement,
  (vm) => (
    <>
      <FormPage losesNothing onSubmit={vm.download} submit={nls.downloadAs}>
        <FormSection>
          <AccountInput label={nls.selectAccount} required={nls.noAccounts} {...field(vm, "account")} />
          <SelectField label={nls.format} required options={vm.formats} {...field(vm, "format")} />
          <DateField label={nls.fromDate} required max={getDate()} {...field(vm, "fromDate")} />
          <DateField
            label={nls.toDate}
            required
            max={getDate()}
            help={nls.toDateToolTip}
            rule={(toDate) => periodFault(vm.fromDate, toDate)}
            {...field(vm, "toDate")}
          />
        </FormSection>
      </FormPage>
      <small>
        {[nls.note1, nls.note3, nls.note4].map((note) => (
          <p key={note}>{note}</p>
        ))}
      </small>
    </>
  ),
  { heading: nls.note, reads: "formats" },
);
