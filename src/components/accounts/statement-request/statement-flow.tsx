import { getDate } from "@/base-models/dates";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import reviews from "./approval";
import { type Medium, requestStatement, type StatementRequest } from "./model";
import { periodFault, type Years } from "./period";
import { nls } from "./texts";

/** What differs between the kinds of statement and their layers. */
interface Kind {
  medium: Medium;
  heading: string;
  /** Shown above the fields. */
  note?: string;
  /** The longest period. */
  years: Years;
  /** The review's heading and what stands below it. */
  transactionName: string;
  banner: string;
}

interface Params {
  /** The account that the request was opened for. */
  id?: Identifier;
  /** The list of accounts to choose from, below "accounts/". */
  moduleURL?: string;
}

const { statementRequest: labels } = nls;

/** Asks the bank to make a statement for a period. */
export const statementFlow = ({ medium, heading, note, years, transactionName, banner }: Kind) =>
  flow({
    heading,
    transactionName,
    banner,
    buttons: { review: labels.review },
    review: reviews.CH_N_ASR({ medium }), // each kind of account opens the form under a name of its own

    initialValues: ({ moduleURL = "demandDeposit" }: Params) => ({ moduleURL, account: null as Account | null, fromDate: "", toDate: "" }),
    fields: (entered, { id }) => (
      <FormSection help={note}>
        <AccountInput label={labels.selectAccount} customURL={entered.moduleURL} required preselected={id} {...field(entered, "account")} />
        <FieldRow>
          <DateField label={labels.fromDate} required max={getDate()} {...field(entered, "fromDate")} />
          <DateField
            label={labels.toDate}
            required
            max={getDate()}
            {...field(entered, "toDate")}
            rule={() => periodFault(entered, years)}
          />
        </FieldRow>
      </FormSection>
    ),
    request: ({ account, fromDate, toDate }): StatementRequest => ({ accountId: account!.id, fromDate, toDate }),
    rows: ({ accountId, fromDate, toDate }) => [
      { label: labels.account, value: accountId },
      { label: labels.fromDate, value: fromDate },
      { label: labels.toDate, value: toDate },
    ],
    send: (request) => requestStatement(request, medium),
    confirmation: { successMessage: nls.confirmationMsg, pending: true }, // it is still to be sent
  });
