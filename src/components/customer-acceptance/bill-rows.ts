import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { Amount } from "@/records/values";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as collection } from "../collection/initiate-collection.texts";
import type { Direction } from "../collection/model";
import { nls as bills } from "../collection/view-bills.texts";
import { nls } from "./discrepancies.texts";

export interface DiscrepantBill {
  billId: string;
  billType: Direction;
  lcRefNo?: string;
  counterPartyName: string;
  amount: Amount;
}

/** Which bill it is about. */
export const billRows = ({ billId, billType, lcRefNo, counterPartyName, amount }: DiscrepantBill): SectionedRows => [
  { label: bills.labels.billNo, value: billId, main: true },
  { label: nls.labels.LCNumber, value: lcRefNo },
  { label: billType === "Import" ? nls.labels.beneficiary : collection.labels.draweeName, value: counterPartyName },
  { label: shipment.labels.billAmount, value: amount },
];
