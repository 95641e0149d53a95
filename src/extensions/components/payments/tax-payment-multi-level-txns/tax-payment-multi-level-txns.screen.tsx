/*
 * Lists the tax payments that need several approvers, with their own texts.
 */
import { taxApprovals } from "../tax-approvals";
import { nls } from "../tax-approvals.texts";

export default taxApprovals("M", nls.multi);
