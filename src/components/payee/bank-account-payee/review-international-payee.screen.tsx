/*
 * Configures the shared payee review for INTERNATIONAL payees, without passing texts.
 */
import { payeeReview } from "../payee-review";
import { internationalRows } from "../payee-rows";

export default payeeReview("INTERNATIONAL", internationalRows);
