/*
 * Sets up the shared donation flow with the `pmrelieffund` resource and the `pm` texts.
 */
import { donation } from "../donation";
import { nls } from "../relief-fund.texts";

export default donation({ resource: "pmrelieffund", texts: nls.pm });
