import { followUp } from "../follow-up";

/** How a loan is repaid, who pays its fees, and whether its holder wants statements. */
export default followUp({ list: "additionalinput", free: true });
