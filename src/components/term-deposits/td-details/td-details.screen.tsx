/*
 * Shows the shared term deposit page with nothing added to it.
 */
import { termDeposit } from "./term-deposit";
import { nls } from "./texts";

export default termDeposit(nls.header);
