import { financialStep } from "../finances";
import { income } from "./kind";

/** What an applicant earns in an employment. */
export default financialStep(income, { second: false, foreign: true });
