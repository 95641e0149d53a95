/*
 * Sends one of three wallet requests: a payment in, a payment out or an update of KYC data. The
 * form edits one flat object with the entries for all three, and `callOf` turns it into a `Call`
 * with just the members that the chosen service needs. A `Call` doesn't name its service, so
 * `rows` and `send` recognise it by its shape. The currency isn't entered but loaded when the form
 * opens, and it becomes part of each payment.
 */
import { observable } from "mobx";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchWalletConfiguration, walletUpdateOf } from "@/records/wallets";
import { nls } from "./texts";

type Service = keyof typeof nls.services;

/** An external merchant's request to pay into a wallet or to take money out of it. Only payments into a wallet contain `walletId`. */
interface Movement {
  transactionAmount: Amount;
  comments: string;
  merchantId: string;
  externalReferenceNo: string;
  walletId?: string;
  walletIdentifier: "MOBILE";
  walletDetail: string;
}

interface KycUpdate {
  updatedWallets: { emailId: string; mobileNo: string }[];
}

type Call = Movement | KycUpdate;

/**
 * `updatedWallets` is required in a `KycUpdate` and absent from a `Movement`, so its presence is
 * enough to tell them apart.
 */
const isUpdate = (call: Call): call is KycUpdate => "updatedWallets" in call;
/**
 * A payment with a `walletId` is a credit, one without it a debit. An empty `walletId` counts as a
 * debit too, so a credit depends on the mobile number being filled in.
 */
const serviceOf = (call: Call): Service => (isUpdate(call) ? "kyc" : call.walletId ? "credit" : "debit");

/**
 * The form copies a whole sample into its entries, so the keys here must match the names in
 * `initialValues`.
 */
const samples = { credit: { amount: 50, comments: nls.bbdpb }, debit: { amount: 10, comments: nls.iphone } };

/**
 * Service, amount and comments start as a matching set, the sample for a credit. `walletDetail` is
 * used by all three services, `emailId` only by the KYC update.
 */
const initialValues = (_: object) =>
  observable({
    service: "credit" as Service,
    /** The currency of all wallets, loaded when the form opens. */
    currency: "",
    amount: samples.credit.amount as number | null,
    comments: samples.credit.comments,
    merchantId: "MER0001",
    externalReferenceNo: "20260001",
    walletDetail: "9800000412",
    emailId: "asha.verma@example.com",
  });

type Entered = ReturnType<typeof initialValues>;

/**
 * The mobile number becomes `mobileNo` in a KYC update, both `walletId` and `walletDetail` in a
 * credit, but only `walletDetail` in a debit. There the spread of `false` adds nothing, and
 * `serviceOf` and `send` rely on this absence. `amount!` relies on the amount field being
 * required.
 */
const callOf = ({ service, amount, currency, comments, merchantId, externalReferenceNo, walletDetail, emailId }: Entered): Call =>
  service === "kyc"
    ? { updatedWallets: [{ emailId, mobileNo: walletDetail }] }
    : {
        transactionAmount: { amount: amount!, currency },
        comments,
        merchantId,
        externalReferenceNo,
        ...(service === "credit" && { walletId: walletDetail }),
        walletIdentifier: "MOBILE",
        walletDetail,
      };

/**
 * KYC data is updated, whereas payments are added. The URL depends on the same test of `walletId`
 * as in `serviceOf`, so the service shown in the rows is the one that is called.
 */
function send(call: Call): Promise<Answer<{ referenceNo: string }>> {
  if (isUpdate(call)) {
    const body = { dictionaryArray: null, refLinks: null, updatedWallets: call.updatedWallets.map(walletUpdateOf) };
    return baseService.update({ url: "wallets/kyc/external", body });
  }
  return baseService.add({ url: call.walletId ? "wallets/external/payin" : "wallets/external/payout", body: call });
}

/**
 * Calls the services through which external merchants reach wallets. These requests have real effects, so they are reviewed and approved.
 */
export default flow({
  transactionName: nls.header,
  initialValues,
  async opened(entered) {
    // If a currency is already set, `||=` skips the request for the configuration.
    entered.currency ||= (await fetchWalletConfiguration()).currency;
  },
  // Choosing credit or debit replaces the amount and the comments with that service's sample. An
  // amount of 75 becomes 10 on a change to debit. Choosing the KYC update leaves both as they are,
  // though their fields are hidden.
  fields: (entered) => (
    <FormSection>
      <RadioField
        label={nls.service}
        options={optionsOf(nls.services)}
        {...field(entered, "service", (service) => service !== "kyc" && Object.assign(entered, samples[service]))}
      />
      <TextField label={nls.walletDetail} required validator="MOBILE_NO" {...field(entered, "walletDetail")} />
      {entered.service === "kyc" ? (
        <TextField label={nls.emailId} required validator="EMAIL" {...field(entered, "emailId")} />
      ) : (
        <>
          <AmountInput label={nls.amount} required currency={entered.currency} {...field(entered, "amount")} />
          <TextField label={nls.merchantId} required {...field(entered, "merchantId")} />
          <TextField label={nls.externalReferenceNo} required {...field(entered, "externalReferenceNo")} />
          <CommentBox label={nls.comments} {...field(entered, "comments")} />
        </>
      )}
    </FormSection>
  ),
  request: callOf,
  rows: (call) => [
    { label: nls.service, value: nls.services[serviceOf(call)] },
    ...(isUpdate(call)
      ? call.updatedWallets.flatMap(({ mobileNo, emailId }) => [
          { label: nls.walletDetail, value: mobileNo },
          { label: nls.emailId, value: emailId },
        ])
      : [
          { label: nls.walletDetail, value: call.walletDetail },
          { label: nls.amount, value: call.transactionAmount },
          { label: nls.merchantId, value: call.merchantId },
          { label: nls.externalReferenceNo, value: call.externalReferenceNo },
          { label: nls.comments, value: call.comments },
        ]),
  ],
  send,
  confirmation: ({ referenceNo }) => ({ hostReferenceNumber: referenceNo }),
});
