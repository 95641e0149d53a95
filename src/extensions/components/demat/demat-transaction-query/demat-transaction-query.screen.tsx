/*
 * Searches a demat account's transactions and shows them by position, with a nested table of
 * transactions under each. `dematSearch` fetches the lines and passes them to `positionsOf`, whose
 * result feeds both the columns and the details. The labels of the account and its holders come
 * from `demat.texts`.
 */
import { Table } from "@/framework/elements/api/display/table";
import { nls as accounts } from "../demat.texts";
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

/** The balance of a security at the start and at the end of the period, and the transactions in between. */
interface Position extends Pick<Line, "isin" | "accountDescription" | "openingBalance" | "closingBalance"> {
  lines: Line[];
}

/**
 * Puts lines with the same ISIN and account description into one position, which keeps the
 * balances of its first line. Two lines for INE900A01011 in "Free Balance", with balances 0 and
 * 100, become one row with 0 and 100 and two transactions. Positions and their lines stay in the
 * order in which they arrive, and no lines give no positions.
 */
function positionsOf(lines: readonly Line[]): readonly Position[] {
  const positions = new Map<string, Position>();
  for (const line of lines) {
    const { isin, accountDescription, openingBalance, closingBalance } = line;
    const key = `${isin} ${accountDescription}`;
    const position = positions.get(key) ?? { isin, accountDescription, openingBalance, closingBalance, lines: [] };
    // Setting a key that the map already has keeps its place, so replacing the position doesn't
    // change the order.
    positions.set(key, { ...position, lines: [...position.lines, line] });
  }
  return [...positions.values()];
}

export default dematSearch<Line, Position>(
  "transactions",
  {
    heading: nls.heading,
    account: nls.dpid,
    isin: nls.isin_lable,
    customer: nls.sub_heading2,
    dpId: accounts.dpid,
    accountNumber: accounts.accountNo,
    holders: [accounts.firstHold, accounts.secondHold, accounts.thirdHold],
    period: nls.period,
    lines: nls.sub_heading3,
    noData: nls.noData,
    view: nls.btnview,
    reset: nls.btnReset,
  },
  [
    { key: "isin", label: nls.isin },
    { key: "accountDescription", label: nls.acc_Decs },
    { key: "openingBalance", label: nls.opBal },
    { key: "closingBalance", label: nls.colBal },
  ],
  ({ isin, accountDescription, lines }) => (
    <Table
      label={`${isin} ${accountDescription}`}
      rows={lines}
      columns={[
        { key: "date", label: nls.txt_date },
        { key: "referenceNumber", label: nls.txt_ref_no },
        { key: "description", label: nls.txt_desc },
        { key: "debitQuantity", label: nls.dc_quality },
        { key: "creditQuantity", label: nls.cc_quality },
      ]}
    />
  ),
  positionsOf,
);
