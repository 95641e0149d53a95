/*
 * Makes the opening step with the payday question and points.
 */
import { opening } from "../orientation/opening";
import { nls } from "../orientation/texts";

export default opening({ question: nls.existingCustomerPayday, points: () => nls.payday });
