/*
 * Holds the state of a transfer from a linked account to one of the customer's own. `opened` sets
 * the header and starts loading the choices, the form then fills in the fields, `review` passes a
 * summary to the review component, and `confirm` sends the transfer. Both of the last two read the
 * same fields, and they need `from` and `to` to be set.
 */
import { observable, observableRef } from "mobx";
import { format } from "@/framework/base-models/formatters";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { reading } from "@/framework/elements/api/reading";
import type { Amount } from "@/framework/elements/api/value";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/aggregate-register-payment";
import { type ExternalAccount, fetchLinkedAccounts, fetchPurposes, transfer } from "../model";

/**
 * Derived from the function, so the type follows each change to the state below.
 */
export type LinkedAccountPayment = ReturnType<typeof linkedAccountPayment>;

/** What the review shows. */
export interface PaymentReview {
  fromAccount: Identifier;
  bankName: string;
  toAccount: Identifier;
  amount: Amount;
  purpose: string;
  comment: string;
}

export const linkedAccountPayment = ({ dashboard }: ComponentParams<{ mode?: "makePayment" }>) =>
  observable(
    {
      sources: reading(async () => (await fetchLinkedAccounts()).filter(({ type }) => type === "CSA")),
      purposes: reading(async () =>
        ((await fetchPurposes()).purposeList ?? []).map(({ code, description }) => ({ value: code, label: description })),
      ),
      from: null as ExternalAccount | null,
      to: null as Account | null,
      amount: null as number | null,
      purpose: "",
      comment: "",
      banner: format(nls.reviewHeaderMsg, { txnName: nls.txnName }),

      opened() {
        dashboard.headerName = nls.header.transferMoney;
        this.sources.read();
        this.purposes.read();
      },
      // Combines the entered number with the currency of the paying account. Before anything is
      // entered it is 0 with an empty currency, so it can be read at any time.
      get value(): Amount {
        return { amount: this.amount ?? 0, currency: this.from?.currencyCode ?? "" };
      },
      // Gathers the values for display: the purpose appears as its label, or as an empty text if
      // its code isn't in the list, whereas `confirm` sends the code.
      review() {
        const data: PaymentReview = {
          fromAccount: this.from!.id,
          bankName: this.from!.bankName,
          toAccount: this.to!.id,
          amount: this.value,
          purpose: this.purposes.value?.find(({ value }) => value === this.purpose)?.label ?? "",
          comment: this.comment,
        };
        // The view model itself goes along as the last argument, not just the data.
        dashboard.loadComponent("review-account-aggregation-payment", { data }, this);
      },
      // Sends only the identifying values of the two accounts, not the records held in `from` and
      // `to`.
      confirm() {
        const { bankCode, id } = this.from!;
        const { purpose, comment, value: amount } = this;
        return transfer(id.value, { bankCode, toAccount: this.to!.id.value, amount, purpose, comment });
      },
    },
    { sources: false, purposes: false, from: observableRef, to: observableRef },
    { autoBind: true },
  );
