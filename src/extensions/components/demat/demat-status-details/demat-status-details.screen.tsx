/*
 * Searches the requests to credit paper certificates, using `dematSearch` for the form, the call
 * and the customer's section. It passes neither `details` nor `rowsOf`, so each line is one row
 * and all its fields have columns. Only the first holder is shown, as there is one label in
 * `holders`.
 */
import { dematSearch } from "../demat-search";
import { nls } from "./texts";

interface Line {
  isin: string;
  drnNumber: string;
  drnDate: string;
  credited: number;
  rejected: number;
  debosReferenceNumber: string;
  dematDate?: string;
}

/** Shows the outcome of requests to credit paper certificates to a demat account. */
export default dematSearch<Line>(
  "requests",
  {
    heading: nls.heading,
    account: nls.dpAccno,
    isin: nls.isin,
    customer: nls.customer,
    dpId: nls.DPID,
    accountNumber: nls.accno,
    holders: [nls.firstHolder],
    period: nls.period,
    lines: nls.sub_heading1,
    noData: nls.noData,
    view: nls.btnview,
    reset: nls.btnReset,
  },
  [
    { key: "isin", label: nls.ISIN },
    { key: "drnNumber", label: nls.drnNo },
    { key: "drnDate", label: nls.drnDate },
    { key: "credited", label: nls.qualCre },
    { key: "rejected", label: nls.qualRej },
    { key: "debosReferenceNumber", label: nls.debos_refno },
    { key: "dematDate", label: nls.dematDate },
  ],
);
