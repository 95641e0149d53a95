import { nls } from "../debtor.texts";
import { debtorForm } from "../debtor-form";

/** Another account of a debtor who is known already. */
export default debtorForm(nls.debtors.addnewRelationShip, nls.debtors.reviewHeaderMsg);
