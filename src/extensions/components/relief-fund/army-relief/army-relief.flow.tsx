/*
 * Sets up the donation flow for the fund that posts its receipts.
 */
import { donation } from "../donation";
import { nls } from "../relief-fund.texts";

export default donation({ resource: "armyrelieffund", texts: nls.army, posted: true });
