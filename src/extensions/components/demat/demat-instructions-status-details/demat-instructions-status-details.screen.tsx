/*
 * Searches the instructions given for a demat account, by handing a list name, texts and columns
 * to `dematSearch`. Market description and slip number have no column and appear in a row's
 * details instead. As no `rowsOf` is passed, each line from the bank is itself a row.
 */
import { Rows } from "@/framework/elements/api/display/rows";
import { dematSearch } from "../demat-search";
import { nls } from "./texts";

/**
 * `dematSearch` requires `isin`, because it opens the security of a row with it.
 */
interface Line {
  isin: string;
  instructionDate: string;
  referenceNumber: string;
  marketDescription: string;
  direction: string;
  quantity: number;
  slipNumber: string;
  executionDate: string;
  statusDescription: string;
}

export default dematSearch<Line>(
  "instructions",
  {
    heading: nls.heading,
    account: nls.dpAccno,
    isin: nls.isin,
    customer: nls.sub_heading1,
    dpId: nls.DPID,
    accountNumber: nls.accno,
    holders: [nls.firstHolder, nls.scndHolder, nls.thirdHolder],
    period: nls.Period,
    lines: nls.sub_heading2,
    noData: nls.noData,
    view: nls.btnview,
    reset: nls.btnReset,
  },
  [
    { key: "isin", label: nls.ISIN },
    { key: "instructionDate", label: nls.instDate },
    { key: "referenceNumber", label: nls.txn_ref_num },
    { key: "direction", label: nls.dc_cc },
    { key: "quantity", label: nls.txnQuatilty },
    { key: "executionDate", label: nls.exe_date },
    { key: "statusDescription", label: nls.ins_status },
  ],
  ({ marketDescription, slipNumber }) => (
    <Rows
      rows={[
        { label: nls.market_desc, value: marketDescription },
        { label: nls.slip_no, value: slipNumber },
      ]}
    />
  ),
);
