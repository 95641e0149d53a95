/*
 * Lists tax challans by tax type, which each request then contains.
 */
import { receiptsScreen } from "../receipts";
import { nls } from "../receipts.texts";

export default receiptsScreen(nls.headers.challan, { list: "regeneratechallan/list", one: "regeneratechallan/details", typed: true });
