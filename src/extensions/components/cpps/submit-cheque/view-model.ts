/*
 * Keeps the state of a cheque form in a MobX observable, filled from the cheque in the parameters
 * or left empty for a new one. The getter `cheque` builds the payload from the current fields, and
 * both `review` and `confirm` use it, so the same values are reviewed and sent.
 */
import { observable, observableRef } from "mobx";
import type { Account } from "@/framework/elements/api/account";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/submit-cheque";
import { type ChequeRecord, modifyCheque, type SubmittedCheque, submitCheque } from "../positive-pay";

export type SubmitCheque = ReturnType<typeof submitChequeForm>;

export const submitChequeForm = ({ dashboard, params }: ComponentParams<{ cheque?: ChequeRecord }>) => {
  const { cheque } = params;
  return observable(
    {
      /** The record to modify; none for a new one. */
      urn: cheque?.urn,
      accountId: cheque?.accountId,
      account: null as Account | null,
      chequeAmount: cheque?.amount.amount ?? null,
      chequeNum: cheque?.chequeNumber ?? "",
      Payee: cheque?.payeeName ?? "",
      fromDate: cheque?.chequeDate ?? "",
      micrCode: cheque?.micrCode ?? "",

      opened() {
        dashboard.headerName = nls.compName.compName;
      },
      // Needs a chosen account: while `account` is null, reading its `id` throws.
      get cheque(): SubmittedCheque {
        return {
          accountId: this.account!.id,
          chequeNumber: this.chequeNum,
          chequeDate: this.fromDate,
          amount: { amount: this.chequeAmount!, currency: this.account!.currencyCode },
          payeeName: this.Payee,
          micrCode: this.micrCode,
        };
      },
      review() {
        dashboard.loadComponent("review-submit-cheque", { data: this.cheque }, this);
      },
      confirm() {
        // A `urn` is there only if a cheque was passed in, so its presence decides between
        // modifying and submitting.
        return this.urn ? modifyCheque(this.urn, this.cheque) : submitCheque(this.cheque);
      },
    },
    { account: observableRef },
    { autoBind: true },
  );
};
