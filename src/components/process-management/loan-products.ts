import type { DocumentTypes } from "@/components/credit-facility/tervask-ds-upload-documents/tervask-ds-upload-documents.screen";
import type { CreditProcess } from "@/records/credit-applications";
import { fetchLoanStage } from "./applications";
import type { SegmentContainerParams } from "./segment-container/view-model";

/** The loans that companies can apply for, with the codes of their products. */
export const productCodes = {
  TermLoan: "TRLN",
  WorkingCapitalLoan: "WCLN",
  EquipmentFinancingLoan: "EQLN",
  RealEstateLoan: "RELN",
} as const;

export type LoanType = keyof typeof productCodes;

/** The parameters that open an application for a loan, with the documents that the bank asks for. */
type LoanParams = SegmentContainerParams & { data: DocumentTypes };

export async function applyingForLoan(
  type: LoanType,
  draft?: Pick<CreditProcess, "refId" | "payload" | "draftName">,
  selectedParty?: string,
): Promise<LoanParams> {
  const { DataSegments, documentsList = [] } = await fetchLoanStage(productCodes[type]);
  return {
    productId: "loan",
    dataSegments: [...DataSegments.map(({ code }) => code), ...(documentsList.length ? ["tervask-ds-upload-documents"] : [])],
    payload: { ...draft?.payload.json, requestType: type },
    data: {
      module: "QZCLPM",
      confirmPage: "loan-origination-confirm",
      productName: type,
      selectedParty,
      refId: draft?.refId,
      draftName: draft?.draftName,
      dataSegmentDocumentList: documentsList,
    },
  };
}
