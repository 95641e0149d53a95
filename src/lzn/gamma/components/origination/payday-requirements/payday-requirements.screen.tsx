import { extendedStep, step } from "@/components/origination/step";
import plain from "../requirements/requirements.screen";

/** Doesn't ask for a term, as the loan is due on the next payday. */
export default step(extendedStep(plain, { settings: { asks: ["coApplicant", "service"] } }));
