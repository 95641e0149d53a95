import { yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { VirtualStructure } from "@/records/virtual-accounts";
import { RealAccountText } from "./real-account-text";
import { nls } from "./review-virtual-structure.texts";

/** Returns the rows about a structure, without the accounts below its header. */
export const structureRows = (structure: Omit<VirtualStructure, "accounts">, headerAccountNo: string | undefined): SectionedRows => [
  { label: nls.structureCode, value: structure.structureCode },
  { label: nls.structureName, value: structure.structureDesc },
  !!structure.realAccountNo && { label: nls.realAccountNo, value: <RealAccountText number={structure.realAccountNo} /> },
  { label: nls.virtualMultiCurrencyAccountNo, value: structure.accountGroupId },
  { label: nls.headerAccountNo, value: headerAccountNo },
  { label: nls.intrestCalculation, value: yesOrNo(structure.interestCalcReqd) },
];
