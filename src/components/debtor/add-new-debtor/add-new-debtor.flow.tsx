/*
 * Builds the flow for a new debtor from the shared form.
 */
import { nls } from "../debtor.texts";
import { debtorForm } from "../debtor-form";

export default debtorForm(nls.debtors.confirmAddDebtor, nls.debtors.reviewHeaderMsg);
