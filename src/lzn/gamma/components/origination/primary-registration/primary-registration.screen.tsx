import { extendedStep, type StepContext, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/primary-registration/primary-registration.screen";

/** Where the law makes nobody an adult at eighteen. */
const adultLater = ["AL", "NE"];

export default step(
  extendedStep(beta, {
    settings: { eligible: ({ application }: StepContext) => ({ age: adultLater.includes(application.state) ? 19 : 18 }) },
  }),
);
