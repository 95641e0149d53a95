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

/** The differences between the types of statement, and between the layers. */
interface Kind {
  medium: Medium;
  heading: string;
  /** A text above the fields. */
  note?: string;
  /** The maximum length of the period, in years. */
  years: Years;
  /** The heading of the review. `banner` is the text below it. */
  transactionName: string;
  banner: string;
}

interface Params {
  /** The account that the request was opened for. */
  id?: Identifier;
  /** The address of the list of accounts, below `accounts/`. */
  moduleURL?: string;
}

const { statementRequest: labels } = nls;

/** Creates the flow that requests a statement for a period. */
export const statementFlow = ({ medium, heading, note, years, transactionName, banner }: Kind) =>
  flow({
    heading,
    transactionName,
    banner,
    buttons: { review: labels.review },
    review: reviews.CH_N_ASR({ medium }), // the form has a different name for each type of account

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
    confirmation: { successMessage: nls.confirmationMsg, pending: true }, // the bank still has to send the statement
  });
