import { followUp } from "../follow-up";
import { nls } from "./texts";

/** The page on which the applicant chooses how a loan is repaid, how its fees are paid, and whether to get statements. */
export default followUp({ list: "additionalinput", free: true, ahead: nls.ahead, completed: nls.completed });
