/*
 * Holds the state and the actions behind the repayment form. `loanRepayment` takes the rules first
 * and the parameters of the screen second, and returns an observable model. The form fills in
 * `loan`, `source` and `amount`; `review` then opens the next screen with the request built from
 * them and passes the model along, whose `confirm` sends that request.
 */
import { observable, observableRef } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { reading } from "@/framework/elements/api/reading";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/review-loan-repayment";
import { fetchLoan, type Loan, type Repayment } from "../model";

/** Where the kinds of loans differ. */
export interface RepaymentRules {
  /** The list of loans below "accounts/". */
  loans: string;
  /**
   * The name of the screen that `review` opens.
   */
  review: string;
  send: (repayment: Repayment) => Promise<Answer>;
  /** Reads what is due, where the list doesn't tell. */
  details?: boolean;
}

export type LoanRepayment = ReturnType<ReturnType<typeof loanRepayment>>;

export const loanRepayment =
  ({ loans, review, send, details }: RepaymentRules) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
    observable(
      {
        id: params.id,
        loans,
        loan: null as Account | null,
        source: null as Account | null,
        amount: null as number | null,
        due: reading(async (accountId: string): Promise<Loan> => (await fetchLoan(accountId)).loanAccountDetails),

        opened() {
          dashboard.headerName = nls.header;
        },
        // Clears first, so that the amounts of the previous loan don't stay on the page while
        // those of the new one are read.
        loanChanged() {
          this.due.clear();
          if (this.loan && details) this.due.read(this.loan.id.value);
        },
        // Needs a completed form: a missing account throws here, whereas a missing amount would
        // pass as null.
        get repayment(): Repayment {
          return { loanAccountId: this.loan!.id, casaAcctNo: this.source!.id, amt: this.amount! };
        },
        // The form passes this method on without its object, which works because of `autoBind`.
        review() {
          dashboard.loadComponent(review, { data: this.repayment }, this);
        },
        confirm() {
          return send(this.repayment);
        },
      },
      { loan: observableRef, source: observableRef, due: false },
      { autoBind: true },
    );
