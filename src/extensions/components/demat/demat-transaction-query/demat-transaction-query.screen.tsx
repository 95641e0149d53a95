import { dematSearch } from "../demat-search";
import { nls } from "./texts";

interface Line {
  isin: string;
  accountDescription: string;
  openingBalance: number;
  closingBalance: number;
  date: string;
  referenceNumber: string;
  description: string;
  debitQuantity?: number;
  creditQuantity?: number;
}

export default dematSearch<Line>(
  "transactions",
  {
    heading: nls.heading,
    account: nls.dpid,
    isin: nls.isin,
    customer: nls.sub_heading2,
    dpId: nls.DPID,
    accountNumber: nls.accountNo,
    holders: [nls.firstHold, nls.secondHold, nls.thirdHold],
    period: nls.period,
    lines: nls.sub_heading3,
    noData: nls.noData,
  },
  [
    { key: "isin", label: nls.isin },
    { key: "date", label: nls.txt_date },
    { key: "description", label: nls.txt_desc },
    { key: "openingBalance", label: nls.opBal },
    { key: "debitQuantity", label: nls.dc_quality },
    { key: "creditQuantity", label: nls.cc_quality },
    { key: "closingBalance", label: nls.colBal },
  ],
  [
    { key: "accountDescription", label: nls.acc_Decs },
    { key: "referenceNumber", label: nls.txt_ref_no },
  ],
);
