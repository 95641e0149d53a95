import { observable } from "mobx";
import { saveHandoff } from "@/base-models/page";
import { postForm } from "@/base-models/post-form";
import type { Amount } from "@/base-models/values";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { Component } from "@/framework/component";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen } from "@/framework/screen";
import type { GatewayPayment } from "../gateway/gateway.screen";
import { nls } from "../gateway/texts";

interface Params {
  data: { amount: Amount; comments: string };
}

/** The note that is saved while the user is at the gateway. On their return, it shows that they started the payment here. */
export interface Begun {
  paysIn: true;
}

const addFund = ({ params: { data }, dashboard }: ComponentParams<Params>) => {
  const { amount, comments } = data;
  const payment: GatewayPayment = observable(
    { description: comments || add.header, amount, method: "CC", account: null },
    {},
    { deep: false },
  );
  return {
    payment,
    /**
     * Opens the gateway through the bank, to which the gateway reports the payment. A payment from an account at this bank is reviewed here
     * instead.
     */
    async submitMerchantData() {
      const { method, account } = payment;
      if (method === "OWN")
        return dashboard.loadComponent("review-add-money-to-wallet", {
          data: { source: "myAccounts", debitAccountId: account!.id, amount, comments },
        });
      saveHandoff({ paysIn: true } satisfies Begun);
      await postForm("/payments/transfers/merchantTransferData", {
        merchantCode: method,
        failureStaticFlag: "",
        userAccountNumber: "",
        accNoRequestFlag: "",
        successStaticFlag: "",
        transactionAmt: amount.amount,
        merchantRefNumber: "",
        serviceCharges: 0,
        checksumValue: "",
        txnCurrency: amount.currency,
      });
    },
  };
};

/** Fills the wallet from outside the bank, through a payment gateway. */
export default screen(
  addFund,
  ({ payment, submitMerchantData }) => (
    <FormPage submit={nls.makePayment} onSubmit={submitMerchantData}>
      <Component name="gateway" rootModel={payment} />
    </FormPage>
  ),
  { heading: add.header },
);
