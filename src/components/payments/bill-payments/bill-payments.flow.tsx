import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { refusal } from "@/components/bill-payments/pay-guard";
import { newPaying, type Paying } from "@/components/bill-payments/payment-form";
import { nls as billers } from "@/components/bill-payments/register-biller.texts";
import { RegisteredPayment, registeredPayment, requestFor } from "@/components/bill-payments/registered-payment";
import { optionsIn } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { billRows } from "./bill-rows";
import { nls } from "./texts";

/** A bill that the customer has marked as a favourite. */
interface Params {
  /** The customer's number with the biller. */
  nickName?: string;
  accountName?: string;
  amount?: Amount | number;
}

interface Entered {
  id: string;
  registration: BillerRegistration | null;
  paying: Paying;
}

const payable = async () => (await fetchRegisteredBillers()).filter(({ registrationStatus }) => registrationStatus === "APPROVED");

/** Pays one of the customer's billers, chosen here. */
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
  start: ({ nickName, amount }: Params) => ({
    favourite: { nickName, amount: typeof amount === "object" ? amount.amount : amount },
    billers: reading(payable),
    id: "",
    registration: null as BillerRegistration | null,
    paying: newPaying(),
  }),
  async opened(entered) {
    const { billers, favourite } = entered;
    if (billers.value) return;
    await billers.obtain();
    const registrations = billers.value as readonly BillerRegistration[] | undefined;
    const wanted = registrations?.find(
      ({ relationshipDetails }) => favourite.nickName && relationshipDetails?.[0]?.value === favourite.nickName,
    );
    if (wanted) choose(entered, wanted, favourite.amount);
  },
  request: ({ registration, paying }) => requestFor({ registration: registration!, paying }),
  fields: (entered) => {
    const { billers: known, registration, paying } = entered;
    return (
      <>
        <FormSection>
          <SelectField
            label={nls.payTo}
            required
            empty={billers.messages.noBillerRegistered}
            options={optionsIn(known, (all) => all.map(({ id, billerNickName }) => ({ value: id, label: billerNickName })))}
            check={(id) => refusal(known.value!.find((one) => one.id === id)!)}
            {...field(entered, "id", (id) => choose(entered, known.value!.find((one) => one.id === id)!))}
          />
        </FormSection>
        {registration && <RegisteredPayment key={registration.id} unasked registration={registration} paying={paying} />}
      </>
    );
  },
});

function choose(entered: Entered, registration: BillerRegistration, amount = registration.ebill?.totalAmount.amount): void {
  Object.assign(entered, { id: registration.id, registration, paying: newPaying(amount) });
}
