/*
 * Lists the bills that the company pays, using `billSearch`.
 */
import { billSearch } from "../bill-search";
import { nls } from "../view-bills.texts";

export default billSearch("Import", { heading: nls.heading.importBills, table: nls.labels.importTable });
