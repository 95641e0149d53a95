/*
 * Shows a biller that the customer has added, together with the fields for paying it, and prepares
 * that payment for review and confirmation. The biller's terms and any recharge plans are read
 * first. Then an effect brings the shared `paying` object up to date with them, and `objection`
 * decides whether the fields appear. `amountForBill` checks the entered amount against the
 * presented bill. When the payment is requested, `requestFor` reads the biller again and combines
 * it with the registration and the entries, and `registeredPayment` supplies the steps that
 * follow.
 */
import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { dayOf, getDate } from "@/base-models/dates";
import { HideSubmit, Loaded, PreventSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import type { Bill, BillerRegistration } from "@/records/biller-registrations";
import { type Biller, fetchBiller, fetchBillerArea, fetchRechargePlans } from "@/records/billers";
import { areaText } from "./area-text";
import { type AboutPayment, aboutPayment, billOutcome, isPlanned, paidFromAccount, paidLater, paidToday, paymentRows } from "./bill-review";
import { relationshipRows } from "./identifiers";
import { nls as list } from "./manage-bill-payments.texts";
import { isBillGone, objection } from "./pay-guard";
import { billPayment, billPayments, type PaidBill } from "./payment";
import { firstKind, kindsOf, PaymentFields, type PaymentForm, paymentOf, updateAmountDue } from "./payment-form";
import { errors, nls } from "./register-biller.texts";

const { heading, labels, messages } = nls;
const { labels: bills } = list;
const { invalidpartPaymentErrorMessage, invalidexcessPaymentErrorMessage, invalidDateErrorMessage } = errors.validationErrors;

/**
 * Returns the currency of a payment. For a recharge, it's that of the registration's limit, if there is one. Otherwise, it's the biller's.
 */
const currencyOf = ({ billerType, autopayInstructions }: BillerRegistration, biller: Biller) =>
  (billerType === "RECHARGE" && autopayInstructions?.limitAmount?.currency) || biller.currency;

/**
 * Returns an error message if an amount isn't allowed for the presented bill. The bill may cost less if it's paid early, and more if it's
 * late.
 */
function amountForBill(
  amount: number,
  bill: Bill | undefined,
  { when, date }: PaymentForm,
  terms: Biller["paymentOptions"],
): string | undefined {
  // Without a presented bill, there is nothing to compare with, so only the other rules for
  // amounts apply.
  if (!bill) return undefined;
  const { partPayment, excessPayment } = terms;
  const { totalAmount, dueDate, earlyPayDate, earlyPayBillAmount, latePayBillAmount } = bill;
  // While a later payment has no date yet, the amount is judged as if it were paid today.
  const day = when === "LATER" && date ? date : getDate("ISO_DATE");
  // Both limits are inclusive: a payment on the early pay date still gets the early amount, and
  // one on the due date isn't late yet.
  const early = earlyPayDate && day <= dayOf(earlyPayDate) ? earlyPayBillAmount : undefined;
  const late = day > dayOf(dueDate) ? latePayBillAmount : undefined;
  // Collects the amounts that could settle the bill on that day, leaving out those that are
  // missing. With a total of 100, an early amount of 95 and a late one of 110, this gives 100 and
  // 95 up to the early pay date, just 100 until the due date, and 100 and 110 afterwards.
  const costs = [totalAmount, early, late].flatMap((cost) => cost?.amount ?? []);
  // If only part payments are allowed, the highest cost is the upper bound; if only excess
  // payments are, the lowest cost is the lower bound. With costs of 100 and 95, the first case
  // refuses 101 and the second refuses 94. If both are allowed, neither bound applies.
  if (partPayment && !excessPayment && amount > Math.max(...costs)) return invalidpartPaymentErrorMessage;
  return excessPayment && !partPayment && amount < Math.min(...costs) ? invalidexcessPaymentErrorMessage : undefined;
}

interface Props {
  registration: BillerRegistration;
  /**
   * Changed in place, both by the fields and when the biller's terms arrive.
   */
  paying: PaymentForm;
  /**
   * True if the biller is chosen in the form. The customer hasn't been asked any question before then, so this says what speaks against the
   * payment.
   */
  unasked?: boolean;
}

/** Says what speaks against the payment. If that's final, the form can't be sent. */
const Objection = ({ text, final, unasked }: { text: string; final: boolean; unasked?: boolean }) => (
  <>
    <Alert color={final ? "red" : "yellow"} role="status">
      {text}
    </Alert>
    {final && (unasked ? <PreventSubmit /> : <HideSubmit />)}
  </>
);

/** The details of a biller that the customer has added, and the fields for paying it. */
export const RegisteredPayment = observer(({ registration, paying, unasked }: Props) => {
  const { billerId, billerNickName, billerType, relationshipDetails, ebill } = registration;
  const terms = useReading(async () => {
    // Both calls run at the same time. If the plans can't be read, the list is empty and the
    // customer can still type an amount, whereas a failure to read the biller fails the whole
    // reading.
    const [biller, plans] = await Promise.all([
      fetchBiller(billerId),
      billerType === "RECHARGE" ? unlessFailed(() => fetchRechargePlans(billerId), []) : [],
    ]);
    return { biller, plans };
  });
  const known = terms.value;
  useEffect(() => {
    // Stops if the bill that this payment was started for is gone. Going on would overwrite
    // `paying.bill`, which `objection` needs below, and would turn the entries into a payment
    // without that bill.
    if (!known || isBillGone(registration, paying.bill)) return;
    const { biller, plans } = known;
    // Only fills in a kind if none is chosen, so a payment that was started earlier keeps its
    // choice.
    paying.kind ||= firstKind(kindsOf(biller));
    paying.currency = currencyOf(registration, biller);
    // If the amount due rose from 100 to 120, an untouched 100 becomes 120, while 80 that was
    // typed for the same bill stays. The effect depends on the `paying` object and not on its
    // fields, so typing doesn't run it again.
    updateAmountDue(paying, registration.ebill, plans);
  }, [known, paying, registration]);
  return (
    <Loaded reading={terms} needed>
      {({ biller, plans }) => {
        // A final objection takes the place of the payment fields. Any other leaves them usable
        // and is only displayed if `unasked` is set.
        const found = objection(registration, biller, paying.bill);
        return (
          <>
            <PageSection heading={biller.name}>
              <Rows
                rows={[
                  { label: labels.billerNickname, value: billerNickName },
                  ...relationshipRows(relationshipDetails, biller),
                  { label: bills.billDueDate, value: ebill?.dueDate ?? (billerType.startsWith("PRESENTMENT") && bills.noBillDue) },
                ]}
              />
            </PageSection>
            {ebill && <PendingApproval endpoint={[{ ...billPayments, query: { billId: ebill.billId } }]} />}
            {found && (found.final || unasked) && <Objection {...found} unasked={unasked} />}
            {!found?.final && (
              <PaymentFields
                paying={paying}
                biller={biller}
                currency={currencyOf(registration, biller)}
                amountLabel={billerType === "RECHARGE" ? labels.rechargeAmount : undefined}
                plans={plans}
                rule={(amount) => amountForBill(amount, ebill, paying, biller.paymentOptions)}
                last={ebill && !biller.paymentOptions.latePayment ? { day: ebill.dueDate, message: invalidDateErrorMessage } : undefined}
              />
            )}
          </>
        );
      }}
    </Loaded>
  );
});

/**
 * Reads the biller anew instead of relying on what the form displayed, so the currency follows
 * from the terms at the time of the request. If the biller can't be read, no request is created.
 */
export async function requestFor({ registration, paying }: Pick<Props, "registration" | "paying">): Promise<BillerPaymentDetails> {
  const { billerId, location } = registration;
  // The place is only shown to approvers. The payment is also possible without it.
  const [biller, place] = await Promise.all([fetchBiller(billerId), unlessLate(() => fetchBillerArea(location.id).then(areaText), null)]);
  const currency = currencyOf(registration, biller);
  // `paymentOf` comes first because it fills unknown entries with null, which the registration's
  // data then replaces. `billId` stays null if no bill is presented.
  return {
    ...paymentOf(paying, currency),
    customerName: registration.customerName,
    billerRegistrationId: registration.id,
    billerId: biller.id,
    billerName: biller.name,
    billId: registration.ebill?.billId ?? null,
    billPaymentRelDetails: registration.relationshipDetails,
    billerType: registration.billerType,
    location: place,
    locationId: location.id,
    categoryId: registration.category?.id ?? null,
    category: registration.category?.name ?? null,
  };
}

/** The review, the request and the confirmation of a payment to a biller that the customer has added. */
export const registeredPayment = {
  ...billOutcome,
  // A scheduled payment gets a fixed confirmation, as nothing has been paid yet. For one made
  // today, the answer from the bank supplies the details.
  confirmation(answer: PaidBill, payment: BillerPaymentDetails, about: AboutPayment): Confirmation {
    if (isPlanned(payment)) return paidLater;
    const offered = payment.paymentType === "CREDITCARD" ? {} : paidFromAccount(answer.status?.referenceNumber ?? "");
    // Where both parts have the same entry, the one from `paidToday` wins because it's spread
    // last. Payments by credit card contribute nothing from `paidFromAccount`.
    return { ...offered, ...paidToday(payment, about, answer) };
  },
  transactionName: heading.payBills,
  review: "review-bill-payment",
  banner: messages.reviewPaymentMsg,
  reviewData: aboutPayment,
  rows: paymentRows,
  send: billPayment,
};
