import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { flow } from "@/framework/elements/api/forms/flow";
import { type BillerRegistration, fetchBillerRegistration } from "@/records/biller-registrations";
import { newPaymentForm } from "../payment-form";
import { RegisteredPayment, registeredPayment, requestFor } from "../registered-payment";

interface Params {
  registerBillerDetails: BillerRegistration;
}

/** Pays a biller that the customer has added. */
export default flow({
  ...registeredPayment,
  initialValues: ({ registerBillerDetails: { id, ebill } }: Params) => ({
    id,
    registration: reading(fetchBillerRegistration),
    paying: newPaymentForm(ebill),
  }),
  /** Reads the registration again, as its bill may have been paid or replaced since it was shown. */
  opened: ({ id, registration }) => registration.read(id),
  request: ({ registration, paying }) => requestFor({ registration: registration.value!, paying }),
  fields: ({ registration, paying }) => (
    <Loaded reading={registration} needed>
      {(known) => <RegisteredPayment registration={known} paying={paying} />}
    </Loaded>
  ),
});
