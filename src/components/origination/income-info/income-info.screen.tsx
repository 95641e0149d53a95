import { financialStep } from "../finances";
import { income } from "./kind";

/** An applicant's income from an employment. */
export default financialStep(income, { second: false, foreign: true });
