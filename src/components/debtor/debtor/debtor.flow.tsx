/*
 * Creates the debtor form with the text for editing.
 */
import { nls } from "../debtor.texts";
import { debtorForm } from "../debtor-form";

export default debtorForm(nls.debtors.confirmEditDebtor);
