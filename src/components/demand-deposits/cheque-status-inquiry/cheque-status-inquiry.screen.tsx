/*
 * Lets the customer search an account's cheques by number, range or status, and lists the matches.
 * The fields write into the view model's `search`, which the search page takes as its criteria,
 * with `cheques` as the results. A stopped cheque in the list leads on to the screen that unblocks
 * it.
 */
import { getDate } from "@/base-models/dates";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { chequeStatusInquiry, rangeFault } from "./view-model";

const { chequeStatusInquiry: labels, messages } = nls;

/**
 * The values are those of `searchBy`. They decide which fields appear below and which criteria
 * `findCheques` sends.
 */
const kinds = [
  { value: "Number", label: labels.number },
  { value: "Range", label: labels.range },
  { value: "Status", label: labels.status },
] as const;

/**
 * Turns the status codes in the results into text. The choices in the search field come from
 * `statuses` instead, which the view model reads from the bank.
 */
const statusTypes = optionsOf(labels.statusType);

/**
 * `reads` refers to the view model's member `statuses` by its name, so both have to change
 * together.
 */
export default screen(
  chequeStatusInquiry,
  ({ id, search, cheques, statuses, accountChanged }, dashboard) => {
    // Shared by the single number and both ends of a range, so that they accept the same input.
    // With `as const`, values such as "numeric" keep their literal types instead of widening to
    // string.
    const number = {
      required: messages.chequeNumber,
      validator: "CHEQUE_NUMBER",
      inputMode: "numeric",
      maxLength: 12,
      help: messages.digits,
    } as const;
    // Passes the account and the number as the flow's parameters `id` and `unblock`, so the
    // customer doesn't have to enter them again.
    const unblock = (chequeNumber: string) =>
      dashboard.loadComponent("cheque-stop-unblock", { id: search.account?.id, unblock: chequeNumber });
    // Each type of search shows its own fields, but entries in hidden ones stay in `search`. The
    // single number and the start of a range share `startChequeNumber`, so it carries over between
    // these two. The rule for the range sits on its second field, as it compares both numbers. For
    // rows with a status other than "S", the action is `false` instead of a button.
    return (
      <>
        <SearchPage
          label={labels.transactionName}
          criteria={search}
          results={cheques}
          empty={messages.recordNotFound}
          columns={[
            { key: "chequeNumber", label: labels.chequeNumber },
            { key: "status", label: labels.chqStatus, options: statusTypes },
            { key: "reason", label: labels.reason },
            { key: "amount", label: labels.amount },
          ]}
          actions={({ status, chequeNumber }) => [
            status === "S" && { label: labels.unblock, opens: "cheque-stop-unblock", onClick: () => unblock(chequeNumber) },
          ]}
        >
          <AccountInput label={labels.selectAccount} required preselected={id} {...field(search, "account", accountChanged)} />
          <RadioField label={labels.searchByCheque} options={kinds} {...field(search, "searchBy")} />
          {search.searchBy === "Number" && <TextField label={labels.chequeNumber} {...number} {...field(search, "startChequeNumber")} />}
          {search.searchBy === "Range" && (
            <>
              <TextField label={labels.from} {...number} {...field(search, "startChequeNumber")} />
              <TextField label={labels.to} {...number} {...field(search, "endChequeNumber")} rule={() => rangeFault(search)} />
            </>
          )}
          {search.searchBy === "Status" && (
            <>
              <SelectField label={labels.selectStatus} required options={statuses} {...field(search, "selectedStatusValue")} />
              <FieldRow>
                <DateField label={labels.fromDate} required max={getDate()} {...field(search, "fromDate")} />
                <DateField label={labels.toDate} required min={search.fromDate} max={getDate()} {...field(search, "toDate")} />
              </FieldRow>
            </>
          )}
        </SearchPage>
        <small>
          <p>{labels.initiateNote1}</p>
          <p>{labels.initiateNote2}</p>
        </small>
      </>
    );
  },
  { heading: nls.compName.compName, reads: "statuses" },
);
