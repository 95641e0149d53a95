/*
 * Lists PM relief fund receipts, without asking for a tax type.
 */
import { receiptsScreen } from "../receipts";
import { nls } from "../receipts.texts";

export default receiptsScreen(nls.headers.pm, { list: "pmrelieffund/listreceipts", one: "pmrelieffund/print" });
