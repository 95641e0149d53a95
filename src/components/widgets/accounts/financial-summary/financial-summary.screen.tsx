/*
 * Builds the summary without a version, so ownLists receives an undefined one.
 */
import { financialSummary } from "./summary";

export default financialSummary();
