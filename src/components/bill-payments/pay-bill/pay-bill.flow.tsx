import { flow } from "@/framework/elements/api/forms/flow";
import type { BillerRegistration } from "@/records/biller-registrations";
import { newPaying } from "../payment-form";
import { RegisteredPayment, registeredPayment, requestFor } from "../registered-payment";

interface Params {
  registerBillerDetails: BillerRegistration;
}

/** The payment of a biller that the customer has added. */
export default flow({
  ...registeredPayment,
  start: ({ registerBillerDetails: registration }: Params) => ({
    registration,
    paying: newPaying(registration.ebill?.totalAmount.amount),
  }),
  request: requestFor,
  fields: ({ registration, paying }) => <RegisteredPayment registration={registration} paying={paying} />,
});
