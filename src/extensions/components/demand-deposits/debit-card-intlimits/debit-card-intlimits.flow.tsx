/*
 * Runs the shared card limits flow for "int" alone, under the international heading.
 */
import { cardLimitsFlow } from "../card-limits-flow";
import { nls } from "../debit-card-atmposlimit/texts";

export default cardLimitsFlow(nls.headerNameInternational, ["int"]);
