import { readForEntry } from "@/base-models/calls/read-for-entry";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Amount } from "@/base-models/values";
import { type AboutPayment, aboutPayment } from "@/components/bill-payments/bill-review";
import { refusal } from "@/components/bill-payments/pay-guard";
import { newPaymentForm, type PaymentForm } from "@/components/bill-payments/payment-form";
import { nls as billers } from "@/components/bill-payments/register-biller.texts";
import { RegisteredPayment, registeredPayment, requestFor } from "@/components/bill-payments/registered-payment";
import { Failed } from "@/framework/elements/api/calls/failed";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { fetchBiller, fetchRechargePlans } from "@/records/billers";
import { nls as common } from "@/resources/nls/payments-common";
import { billRows } from "./bill-rows";
import { nls } from "./texts";

/** A bill that the customer has marked as a favourite. */
interface Params {
  /** The customer's number with the biller. */
  nickName?: string;
  /** The biller's name. */
  accountName?: string;
  amount?: Amount | number;
}

const payable = async () => (await fetchRegisteredBillers()).filter(({ registrationStatus }) => registrationStatus === "APPROVED");

function initialValues({ nickName, accountName, amount }: Params) {
  const favourite = { nickName, accountName, amount: typeof amount === "object" ? amount.amount : amount };
  const billers = reading(payable);
  return {
    favourite,
    billers,
    /** The favourite's biller and the initial values of its payment. Null if the biller is no longer in the customer's list. */
    found: reading(() => payingAgain(favourite, billers.value!)),
    /** ID of the registered biller that was found for the favourite. Empty if there is none. */
    favouriteId: "",
    id: "",
    /** The chosen biller, as last returned by the bank. */
    get registration(): BillerRegistration | undefined {
      return this.billers.value?.find(({ id }) => id === this.id);
    },
    paying: newPaymentForm(),
  };
}

/** Pays one of the customer's registered billers, which is chosen in the form. */
export default flow({
  ...registeredPayment,
  heading: nls.header,
  review: undefined,
  reviewHeading: nls.header,
  banner: nls.reviewMsg,
  rows: (payment, about) => [
    { label: nls.payTo, value: about.nickname },
    { label: nls.billerName, value: about.biller.name },
    ...billRows(payment, about),
    { label: billers.labels.paymentDate, value: payment.paymentDate },
  ],
  initialValues,
  async opened(entered) {
    const { billers, favourite } = entered;
    if (billers.value) return billers.read(); // a bill may have been paid since
    await billers.readValue();
    if (entered.id || !favourite.nickName) return;
    await readForEntry(
      () => entered.id,
      () => entered.found.readValue(),
      (found) =>
        found ? Object.assign(entered, found) : showMessages(null, [format(common.gone, { name: favourite.accountName })], "WARN"),
    );
  },
  reviewData: async (
    payment: BillerPaymentDetails,
    entered?: ReturnType<typeof initialValues>,
  ): Promise<AboutPayment & { isFavourite: boolean }> => ({
    ...(await aboutPayment(payment)),
    isFavourite: !!entered?.favouriteId && entered.favouriteId === payment.billerRegistrationId,
  }),
  confirmation: (answer, payment, about) => ({
    ...registeredPayment.confirmation(answer, payment, about),
    ...(about.isFavourite && { actions: undefined }), // it would be offered as a favourite again
  }),
  request: ({ registration, paying }) => requestFor({ registration: registration!, paying }),
  fields: (entered) => {
    const { billers: known, found, registration, paying } = entered;
    return (
      <>
        <FormSection>
          <SelectField
            label={nls.payTo}
            required
            empty={billers.messages.noBillerRegistered}
            options={optionsFrom(known, (all) => all.map(({ id, billerNickName }) => ({ value: id, label: billerNickName })))}
            onlyAvailable
            check={(id) => refusal(known.value!.find((one) => one.id === id)!)}
            {...field(entered, "id", () => {
              entered.paying = newPaymentForm();
            })}
          />
        </FormSection>
        {!registration && found.failed && <Failed onRetry={found.retry} refused={found.refused} />}
        {registration && <RegisteredPayment key={registration.id} unasked registration={registration} paying={paying} />}
      </>
    );
  },
});

type Favourite = Omit<Params, "amount"> & { amount?: number };

/**
 * Returns the biller of a favourite and the initial values of its payment. The number alone isn't enough to find the biller: a mobile
 * number, for example, can be moved to another provider. Null if the biller is no longer in the list.
 */
async function payingAgain({ nickName, accountName, amount }: Favourite, known: readonly BillerRegistration[]) {
  const alike = known.filter(({ relationshipDetails }) => relationshipDetails?.[0]?.value === nickName);
  const billers = await Promise.all(alike.map(({ billerId }) => fetchBiller(billerId)));
  const registration = alike.find((_, at) => billers[at]!.name === accountName);
  if (!registration) return null;
  const { id } = registration;
  return { id, favouriteId: id, paying: Object.assign(newPaymentForm(), await repeated(registration, amount)) };
}

/**
 * Returns what to pay again: the favourite's amount or, if the biller offers plans, the only plan with that price. Empty if there is a
 * presented bill, or if the biller only accepts those, as the bill's amount applies then.
 */
async function repeated({ billerId, billerType, ebill }: BillerRegistration, amount: number | undefined): Promise<Partial<PaymentForm>> {
  if (ebill || billerType === "PRESENTMENT") return {};
  const plans = billerType === "RECHARGE" ? await unlessFailed(() => fetchRechargePlans(billerId), []) : [];
  const [plan, another] = plans.filter((one) => one.amount.amount === amount);
  return plans.length ? { planId: plan && !another ? plan.id : "" } : { amount };
}
