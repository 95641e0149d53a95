import { by, get } from "../server/resource";
import { ownOf, worth } from "./data/contract-rules";
import { bills } from "./data/contracts";

const types = { RECEIVABLE: "Export", PAYABLE: "Import" } as const;

/** The totals of open bills that the company will be paid, and of those that it has to pay. */
export default by(
  ["CORP"],
  [
    get("bills/summary", ({ user }) => ({
      billsSummaryDTOs: (["RECEIVABLE", "PAYABLE"] as const).map((billType) => {
        const open = ownOf(user, bills).filter((bill) => bill.billType === types[billType] && bill.contractStatus === "ACTIVE");
        const sum = (underLC: boolean) => worth(open.filter(({ lcRefNo }) => !!lcRefNo === underLC).map(({ amount }) => amount));
        return { billType, standaloneBills: sum(false), billsUnderLC: sum(true) };
      }),
    })),
  ],
);
