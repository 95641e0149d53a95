/*
 * Adapts the beta requirements step through its settings and fixes the repayment frequency.
 */
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/requirements/requirements.screen";

/** All loans are repaid monthly. */
const monthly = () => ({ frequency: "Monthly" });

export default step(
  extendedStep(beta, {
    settings: { asks: ["term", "purpose", "price", "coApplicant", "service"], customers: false, limited: true },
    initialValues: monthly,
    // Gives the same value as `initialValues`, without a call to the bank.
    read: async () => monthly(),
  }),
);
