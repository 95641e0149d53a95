/*
 * Supplies recordList with the search fields and columns for two kinds of file, payments and
 * billers. The file's transactionType decides between them in the label, the fields and the
 * columns, so the three checks for BLR have to agree. The criteria are one object for both kinds,
 * and the fields write into it. Reading the records, switching to the search and opening a record
 * are left to recordList.
 */
import { localCurrency } from "@/base-models/money";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { recordList } from "../record-list";
import { nls } from "../record-list.texts";
import { RecordStatus, statuses } from "../status";

/** Files contain payments in the bank's own currency only. */
const currencies = () => [{ value: localCurrency(), label: localCurrency() }];

/**
 * The value sent in the query is the same text that the user sees.
 */
const networks = ["NEFT", "RTGS", "IMPS"].map((value) => ({ value, label: value }));

/** Lists the payments in a file or, if it's an administrators' file, the billers. */
export default recordList({
  // In this list BLR is the type for billers; other types are treated as payments.
  label: ({ transactionType }) => (transactionType === "BLR" ? nls.adminList : nls.recordList),
  // Both kinds of file share these criteria, and those without a field stay empty. fetchRecords
  // passes them through omitEmpty before they become a query. The casts on the amounts are needed
  // because a plain null would not let the type accept a number later.
  criteria: () => ({
    status: "",
    beneficiaryName: "",
    billerName: "",
    debitAccount: "",
    creditAccount: "",
    network: "",
    fromDate: "",
    toDate: "",
    fromAmount: null as number | null,
    toAmount: null as number | null,
    currency: "",
  }),
  // The limits of a range depend on each other: as soon as one date is entered, the other is
  // required, and the same goes for the amounts. An amount also makes the currency required. For
  // example, a fromAmount of 100 turns "required" from false into a message for toAmount and for
  // the currency. Until a currency is chosen, the amount fields use the local one.
  fields: (criteria, { transactionType }) => (
    <>
      <SelectField label={nls.rStatus} options={statuses} {...field(criteria, "status")} />
      {transactionType === "BLR" ? (
        <TextField label={nls.billerName} maxLength={40} {...field(criteria, "billerName")} />
      ) : (
        <>
          <TextField label={nls.beneName} maxLength={40} {...field(criteria, "beneficiaryName")} />
          <TextField label={nls.debitAccNo} maxLength={34} {...field(criteria, "debitAccount")} />
          <TextField label={nls.creditAccNo} maxLength={34} {...field(criteria, "creditAccount")} />
          <SelectField label={nls.paymentType} options={networks} {...field(criteria, "network")} />
          <DateField label={nls.fromDate} required={!!criteria.toDate && nls.dateSelectErrorMsg} {...field(criteria, "fromDate")} />
          <DateField
            label={nls.toDate}
            min={criteria.fromDate}
            required={!!criteria.fromDate && nls.dateSelectErrorMsg}
            {...field(criteria, "toDate")}
          />
          <AmountInput
            label={nls.fromAmount}
            currency={criteria.currency || localCurrency()}
            required={!!criteria.toAmount && nls.amountSelectErrorMsg}
            {...field(criteria, "fromAmount")}
          />
          <AmountInput
            label={nls.toAmount}
            currency={criteria.currency || localCurrency()}
            required={!!criteria.fromAmount && nls.amountSelectErrorMsg}
            {...field(criteria, "toAmount")}
          />
          <SelectField
            label={nls.currencyLabel}
            options={currencies()}
            required={!!(criteria.fromAmount || criteria.toAmount) && nls.currencyErrorMsg}
            {...field(criteria, "currency")}
          />
        </>
      )}
    </>
  ),
  // The keys are names of fields in a FileRecord. The status has its own renderer in both cases,
  // so that it looks the same for billers and payments.
  columns: ({ transactionType }) =>
    transactionType === "BLR"
      ? [
          { key: "billerName", label: nls.billerName },
          { key: "category", label: nls.billerCategory },
          { key: "type", label: nls.billerType },
          { key: "location", label: nls.billerLocation },
          { key: "status", label: nls.rStatus, value: ({ status }) => <RecordStatus status={status} /> },
        ]
      : [
          { key: "beneficiaryName", label: nls.beneName },
          { key: "creditAccount", label: nls.creditAccNo },
          { key: "valueDate", label: nls.valueDt },
          { key: "amount", label: nls.amt },
          { key: "status", label: nls.rStatus, value: ({ status }) => <RecordStatus status={status} /> },
        ],
});
