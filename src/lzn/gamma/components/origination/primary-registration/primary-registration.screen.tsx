import { extendedStep, type StepContext, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/primary-registration/primary-registration.screen";

/** The states in which people only come of age at nineteen. */
const adultLater = ["AL", "NE"];

export default step(
  extendedStep(beta, {
    settings: { eligible: ({ application }: StepContext) => ({ age: adultLater.includes(application.state) ? 19 : 18 }) },
  }),
);
