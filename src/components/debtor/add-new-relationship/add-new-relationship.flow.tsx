import { nls } from "../debtor.texts";
import { debtorForm } from "../debtor-form";

/** Adds another account of an existing debtor. */
export default debtorForm(nls.debtors.addnewRelationShip, nls.debtors.reviewHeaderMsg);
