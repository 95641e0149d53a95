/*
 * Creates the financial summary screen by calling `accountFinancialSummary` without options.
 */
import { accountFinancialSummary } from "./summary";

export default accountFinancialSummary();
