/*
 * Builds the record page for virtual accounts by passing their key to recordView.
 */
import { recordView } from "../record-page";

export default recordView("virtualAccount");
