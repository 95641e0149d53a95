import { followUp } from "../follow-up";
import { nls } from "./texts";

/** How a loan is repaid, who pays its fees, and whether its holder wants statements. */
export default followUp({ list: "additionalinput", free: true, ahead: nls.ahead, completed: nls.completed });
