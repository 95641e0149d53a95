import { extendedStep, step } from "@/components/origination/step";
import plain from "../requirements/requirements.screen";

/** The next payday says for how long. */
export default step(extendedStep(plain, { settings: { asks: ["coApplicant", "service"] } }));
