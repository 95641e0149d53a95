/*
 * Creates the form and the review together, from one set of rules.
 */
import { repayLoan } from "../model";
import { repaymentFlow } from "./repayment";

export const { form, review } = repaymentFlow({ component: "loan-repayment", loans: "loan", details: true, send: repayLoan });
