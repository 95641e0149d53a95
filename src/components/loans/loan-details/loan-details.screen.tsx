/*
 * Builds the details page from the shared loan rules as this module's default export.
 */
import { loanDetailsScreen, loanRules } from "./loan-details";

export default loanDetailsScreen(loanRules);
