import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { ContractTerms } from "@/records/trade-contracts";
import type { TradeBill } from "@/records/trade-finance";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as collectionTexts } from "../collection/initiate-collection.texts";
import { nls as bills } from "../collection/view-bills.texts";
import { nls } from "./discrepancies.texts";

/** Rows that identify a bill. */
export const billRows = ({ id, billType, lcRefNo, counterPartyName, amount }: ContractTerms<TradeBill>): SectionedRows => [
  { label: bills.labels.billNo, value: id, main: true },
  { label: nls.labels.LCNumber, value: lcRefNo },
  { label: billType === "Import" ? nls.labels.beneficiary : collectionTexts.labels.draweeName, value: counterPartyName },
  { label: shipment.labels.billAmount, value: amount },
];
