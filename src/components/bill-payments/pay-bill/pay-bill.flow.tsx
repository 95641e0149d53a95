import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { flow } from "@/framework/elements/api/forms/flow";
import { billOutcome, paymentRows } from "../bill-review";
import { type Biller, fetchBiller, fetchPlans } from "../billers";
import { relationshipRows } from "../identifiers";
import { type BillerPaymentDetails, billPayment } from "../payment";
import { firstKind, kindsOf, newPaying, PaymentFields, paymentOf } from "../payment-form";
import { errors, nls } from "../register-biller.texts";
import { fetchRegistration, type Registration } from "../registrations";

const { heading, labels, messages } = nls;
const { invalidpartPaymentErrorMessage, invalidexcessPaymentErrorMessage, invalidDateErrorMessage } = errors.validationErrors;

interface Params {
  registerBillerDetails: Registration;
}

interface Request {
  payment: BillerPaymentDetails;
  biller: Biller;
  registration: Registration;
}

/** A recharge is paid in the currency of the registration's limit; where none was kept, in the biller's. */
const currencyOf = ({ billerType, autopayInstructions }: Registration, biller: Biller) =>
  (billerType === "RECHARGE" && autopayInstructions?.limitAmount?.currency) || biller.currency;

/** What a bill allows besides its own amount. */
function amountAllowed(amount: number, { ebill }: Registration, { partPayment, excessPayment }: Biller["paymentOptions"]) {
  if (!ebill) return undefined;
  const { amount: due } = ebill.totalAmount;
  if (partPayment && !excessPayment && amount > due) return invalidpartPaymentErrorMessage;
  if (excessPayment && !partPayment && amount < due) return invalidexcessPaymentErrorMessage;
}

/** The payment of a biller that the customer has added. */
export default flow({
  transactionName: heading.payBills,
  review: "review-bill-payment",
  start: ({ registerBillerDetails: registration }: Params) => ({
    registration,
    biller: reading(() => fetchBiller(registration.billerId)),
    plans: reading(() => fetchPlans(registration.billerId)),
    paying: newPaying(registration.ebill?.totalAmount.amount),
  }),
  async opened({ biller, plans, paying, registration }) {
    if (registration.billerType === "RECHARGE") plans.read();
    await biller.read();
    if (biller.value && !paying.kind) paying.kind = firstKind(kindsOf(biller.value));
  },
  request({ registration, biller: { value }, paying }): Request {
    const biller = value!;
    const payment: BillerPaymentDetails = {
      ...paymentOf(paying, currencyOf(registration, biller)),
      customerName: registration.customerName,
      billerRegistrationId: registration.id,
      billerId: biller.id,
      billerName: biller.name,
      billId: registration.ebill?.billId ?? null,
      billPaymentRelDetails: registration.relationshipDetails,
      billerType: registration.billerType,
      locationId: registration.location.id,
      categoryId: registration.category?.id ?? null,
      category: registration.category?.name ?? null,
    };
    return { payment, biller, registration };
  },
  async kept(stored) {
    const payment = stored as unknown as BillerPaymentDetails;
    const [biller, registration] = await Promise.all([fetchBiller(payment.billerId!), fetchRegistration(payment.billerRegistrationId!)]);
    return { payment, biller, registration };
  },
  banner: messages.reviewPaymentMsg,
  rows: ({ payment, biller, registration }) => paymentRows(payment, biller, registration.billerNickName),
  send: ({ payment }) => billPayment(payment),
  ...billOutcome,
  fields: ({ registration, biller, plans, paying }) => (
    <Loaded reading={biller}>
      {(biller) => {
        const isRecharge = registration.billerType === "RECHARGE";
        const due = !biller.paymentOptions.latePayment && registration.ebill?.dueDate;
        return (
          <>
            <PageSection heading={biller.name}>
              <Rows
                rows={[
                  { label: labels.billerNickname, value: registration.billerNickName },
                  ...relationshipRows(registration.relationshipDetails, biller),
                ]}
              />
            </PageSection>
            <PaymentFields
              paying={paying}
              biller={biller}
              currency={currencyOf(registration, biller)}
              amountLabel={isRecharge ? labels.rechargeAmount : undefined}
              plans={plans.value}
              rule={(amount) => amountAllowed(amount, registration, biller.paymentOptions)}
              last={due ? { day: due, message: invalidDateErrorMessage } : undefined}
            />
          </>
        );
      }}
    </Loaded>
  ),
});
