/*
 * Lists the tax payments that need one approver, with their own texts.
 */
import { taxApprovals } from "../tax-approvals";
import { nls } from "../tax-approvals.texts";

export default taxApprovals("S", nls.single);
