import { switchPage } from "@/base-models/page";
import type { Amount, Identifier } from "@/base-models/values";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as review } from "../payments-money-transfer/review-payment.texts";
import { makePayment, type ScanToPay } from "./model";
import { nls } from "./texts";

interface Params {
  scanToPay: ScanToPay;
  /** The beneficiary's name, as returned by the bank, and the account as it's shown to the user. */
  name: string;
  from: Identifier;
  /** The amount that is debited, if the account is in another currency. */
  cost?: Amount;
}

/** The review of a payment by QR code, which shows who receives the money. Its buttons lead to the public page. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ scanToPay, name, from, cost }) => (
    <Review
      transactionName={nls.header}
      banner={nls.reviewMessage}
      rows={[
        { label: nls.transferTo, value: name },
        { label: nls.transferFrom, value: from },
        { label: nls.amount, value: scanToPay.amount },
        { label: review.paymentDetails.total, value: cost },
        { label: nls.notes, value: scanToPay.userReferenceNo },
      ]}
      onConfirm={() => makePayment(scanToPay)}
      onCancel={() => switchPage({})}
      confirmation={({ externalReferenceId }) => ({
        hostReferenceNumber: externalReferenceId,
        actions: [{ label: generic.common.ok, onClick: () => switchPage({}) }],
      })}
    />
  ),
);
