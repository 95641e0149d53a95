/*
 * Configures the shared payee review with draft rows and international messages.
 */
import { payeeReview } from "../payee-review";
import { draftRows } from "../payee-rows";
import { nls } from "./texts";

export default payeeReview("DEMANDDRAFT", draftRows, nls.international);
