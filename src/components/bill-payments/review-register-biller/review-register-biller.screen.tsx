/*
 * Offers the review of the registration flow as a screen.
 */
import registerBiller from "../register-biller/register-biller.flow";

export default registerBiller.review;
