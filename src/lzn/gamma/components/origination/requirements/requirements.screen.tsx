import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/requirements/requirements.screen";

/** Every loan is repaid by the month. */
const monthly = () => ({ frequency: "Monthly" });

export default step(
  extendedStep(beta, {
    settings: { asks: ["term", "purpose", "price", "coApplicant", "service"], customers: false, limited: true },
    initialValues: monthly,
    read: async () => monthly(),
  }),
);
