/*
 * Builds the form in which a customer chooses an account and a period for a statement. The view
 * model holds the entries; submitting turns them into a request and opens the review that the kind
 * names, along with a function that sends the request. The form itself sends nothing, as the
 * review gets to decide when that function runs. The length and order of the period are checked by
 * the rule on the second date, which reads both dates.
 */
import { getDate } from "@/base-models/dates";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Together } from "@/framework/elements/api/display/together";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { type Medium, requestStatement, type StatementRequest } from "./model";
import { periodFault, type Years } from "./period";
import { nls } from "./texts";

/** What differs between the kinds of statement and their layers. */
interface Kind {
  medium: Medium;
  title: string;
  /** Shown above the fields. */
  note?: string;
  /** The longest period. */
  years: Years;
  /**
   * The name by which the dashboard loads the review.
   */
  review: string;
}

interface Params {
  /** The account that the request was opened for. */
  id?: Identifier;
  /** The list of accounts to choose from, below "accounts/". */
  moduleURL?: string;
}

const statementFlow =
  ({ medium, review }: Kind) =>
  ({ dashboard, params }: ComponentParams<Params>) =>
    viewModel({
      id: params.id,
      moduleURL: params.moduleURL ?? "demandDeposit",
      account: null as Account | null,
      fromDate: "",
      toDate: "",

      review() {
        // The account is null until one is chosen. The assertion relies on the required field to
        // hold back a submission without it.
        const request: StatementRequest = { accountId: this.account!.id, fromDate: this.fromDate, toDate: this.toDate };
        // Lets the review choose its texts. The whole address must match, so one with a query
        // after demandDeposit gives false.
        const data = { ...request, ofSavings: this.moduleURL === "demandDeposit" };
        // Sends the request as it was built above, without ofSavings, which is meant for the
        // review alone.
        return dashboard.loadNamed(review, { data, send: () => requestStatement(request, medium) });
      },
    });

const { statementRequest: labels } = nls;

/** Asks the bank to make a statement for a period. */
export const statementForm = (kind: Kind): Screen<Params> =>
  screen(
    statementFlow(kind),
    (vm) => (
      <FormPage goesOn onSubmit={vm.review} submit={labels.review}>
        <FormSection help={kind.note}>
          <AccountInput label={labels.selectAccount} customURL={vm.moduleURL} required preselected={vm.id} {...field(vm, "account")} />
          <Together>
            <DateField label={labels.fromDate} required max={getDate()} {...field(vm, "fromDate")} />
            <DateField label={labels.toDate} required max={getDate()} {...field(vm, "toDate")} rule={() => periodFault(vm, kind.years)} />
          </Together>
        </FormSection>
      </FormPage>
    ),
    { heading: kind.title },
  );
