/*
 * Keeps the entries for stopping or unblocking a cheque and takes them from opening through review
 * to sending. The review gets a copy of the entries plus the account's ID object, while confirming
 * sends the same entries with the ID's plain value. Both steps assert that the account is set, so
 * one must be chosen before either is called.
 */
import { observable, observableRef } from "mobx";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/cheque-stop-unblock";
import { getNewModel, postRequest, type StopUnblockCheque } from "./model";

export type ChequeStopUnblock = ReturnType<typeof chequeStopUnblock>;

/** What the review shows, to the customer as to an approver. */
export interface StopRequest extends StopUnblockCheque {
  accountId: Identifier;
}

interface Params {
  /** The account that the screen was opened for. */
  id?: Identifier;
  /** A stopped cheque to unblock. */
  unblock?: string;
}

export const chequeStopUnblock = ({ dashboard, params }: ComponentParams<Params>) =>
  observable(
    {
      id: params.id,
      account: null as Account | null,
      stopUnblockCheque: getNewModel(params.unblock),

      opened() {
        dashboard.headerName = nls.compName.compName;
      },
      get request(): StopUnblockCheque {
        // Takes out optionSelected, which isn't part of the request type. The rest is a new
        // object, so the form's own entries keep the option.
        const { optionSelected: _, ...request } = this.stopUnblockCheque;
        return request;
      },
      review() {
        const data: StopRequest = { ...this.request, accountId: this.account!.id };
        dashboard.loadComponent("review-cheque-stop-unblock", { data }, this);
      },
      confirm() {
        return postRequest(this.account!.id.value, this.request);
      },
    },
    { account: observableRef },
    { autoBind: true },
  );
