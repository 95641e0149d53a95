/*
 * Embeds the partner's portal for the product DEPO under the deposits heading.
 */
import { omniScreen } from "../omni";
import { nls } from "../omni.texts";

export default omniScreen(nls.redeemDeposits, "DEPO");
