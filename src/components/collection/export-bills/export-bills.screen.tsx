/*
 * Lists the bills for which the company is paid, using `billSearch`.
 */
import { billSearch } from "../bill-search";
import { nls } from "../view-bills.texts";

export default billSearch("Export", { heading: nls.heading.exportBills, table: nls.labels.exportTable });
