import type { Column } from "@/framework/elements/api/display/columns";
import { nls } from "./demat.texts";
import type { DematAccount } from "./model";

/** The columns of lists of demat accounts. */
export const accountColumns: Column<DematAccount>[] = [
  { key: "dpId", label: nls.dpid, rowNumber: true },
  { key: "accountNumber", label: nls.accountNo },
  { key: "firstHolder", label: nls.firstHold },
  { key: "secondHolder", label: nls.secondHold },
  { key: "thirdHolder", label: nls.thirdHold },
];
