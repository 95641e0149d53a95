/*
 * Shows the transactions of one virtual account and downloads them as PDF or CSV. The first
 * function passed to `screen` builds the model with the criteria, the selectable accounts, the
 * transactions found and the download; the second one renders it. Searching and downloading both
 * go through `queryFor`, which replaces the transaction type of the form by its code. The download
 * buttons appear only while the last reading holds at least one transaction.
 */
import { Group } from "@mantine/core";
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { anyAccount, downloadStatement, fetchStatement, searchAccounts } from "../accounts";
import { nls } from "./texts";

/**
 * The keys are what the form holds and what `types` labels, and the values are what the query
 * carries. Choosing "debit" in the form thus sends "D".
 */
const codes = { all: "", debit: "D", credit: "C" } as const;
const types = optionsOf(nls, ["all", "debit", "credit"]);

/** The statement of a virtual account. */
export default screen(
  ({ params }: ComponentParams<{ virtualAccountNo?: string }>) => {
    // The cast limits `transactionType` to the keys of `codes`. Inferred as a plain string, it
    // couldn't be used as an index of `codes` in `queryFor`.
    const criteria = observable({
      virtualAccountNo: params.virtualAccountNo ?? "",
      transactionType: "all" as keyof typeof codes,
      fromDate: "",
      toDate: "",
      referenceNumber: "",
    });
    // Returns a new object instead of changing the criteria, because the form still needs the key.
    // For example, "credit" becomes "C" in the result, while the account, the dates and the
    // reference number are passed on as they are.
    const queryFor = ({ transactionType, ...rest }: typeof criteria) => ({ ...rest, transactionType: codes[transactionType] });
    return {
      criteria,
      accounts: reading(async () =>
        (await searchAccounts(anyAccount())).map(({ virtualAccountNo, virtualAccountName }) => ({
          value: virtualAccountNo,
          label: `${virtualAccountNo} ${virtualAccountName}`,
        })),
      ),
      found: reading((wanted: typeof criteria) => fetchStatement(queryFor(wanted))),
      /** If the screen was opened for an account, its statement is loaded at once. */
      opened() {
        // A statement that has been read already isn't read again. `toJS` makes a plain copy, so
        // edits in the form after this moment don't alter the criteria that this reading got.
        if (params.virtualAccountNo && !this.found.value) return this.found.read(toJS(criteria));
      },
      // The criteria are copied at the moment of the call, and converted in the same way as for
      // the search.
      download: (medium: "pdf" | "csv") => downloadStatement(medium, queryFor(toJS(criteria))),
    };
  },
  ({ criteria, accounts, found, download }) => (
    <>
      <SearchPage
        criteria={criteria}
        results={found}
        label={nls.title}
        buttons={{ clear: nls.reset }}
        backs
        columns={[
          { key: "date", label: nls.date },
          { key: "description", label: nls.description },
          { key: "referenceNumber", label: nls.referenceNumber },
          { key: "transactionType", label: nls.transactionType, options: optionsOf(nls.transactionTypes) },
          { key: "amount", label: nls.amount },
        ]}
      >
        <SelectField
          label={nls.selectAccount}
          required={nls.requiredMessage}
          placeholder={nls.selectAccountPlaceHolder}
          options={accounts}
          {...field(criteria, "virtualAccountNo")}
        />
        <SelectField label={nls.transactionType} required options={types} {...field(criteria, "transactionType")} />
        <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} names={[nls.fromDate, nls.toDate]} max={getDate()} />
        <TextField label={nls.referenceNumber} {...field(criteria, "referenceNumber")} />
      </SearchPage>
      {!!found.value?.length && (
        <Group>
          {(["pdf", "csv"] as const).map((medium) => (
            <CallButton key={medium} variant="default" onClick={() => download(medium)}>
              {`${nls.downLoad} ${nls[medium]}`}
            </CallButton>
          ))}
        </Group>
      )}
    </>
  ),
  { heading: nls.title, reads: "accounts" },
);
