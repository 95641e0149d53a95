import type { ProcessManagement } from "@/components/credit-facility/application";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

interface Listed {
  processManagementDTOs?: ProcessManagement[];
}

export async function fetchFacilityApplications(): Promise<readonly ProcessManagement[]> {
  const { processManagementDTOs = [] }: Listed = await baseService.fetch({ url: "processManagement?moduleId=QZCFPM" });
  return processManagementDTOs;
}

/** What the bank hasn't decided yet of a company's applications for facilities. */
export async function fetchPendingApplications(partyId: string): Promise<readonly ProcessManagement[]> {
  const { jsonNode }: { jsonNode?: { data?: { pendingApplicationModelList?: ProcessManagement[] } } } = await baseService.fetch(
    { url: "v1/credit-facility/{partyId}/applications", version: "ext" },
    { partyId },
  );
  return jsonNode?.data?.pendingApplicationModelList ?? [];
}

export async function fetchLoanApplications(status: string, partyId: string): Promise<readonly ProcessManagement[]> {
  const { processManagementDTOs = [] }: Listed = await baseService.fetch({
    url: "processManagement",
    query: { moduleId: "QZCLPM", status, partyId },
  });
  return processManagementDTOs;
}

export async function readApplication<Payload extends object>(refId: string): Promise<ProcessManagement<Payload>> {
  const answer: { processManagementDTO: ProcessManagement<Payload> } = await baseService.fetch(
    { url: "processManagement/{refId}" },
    { refId },
  );
  return answer.processManagementDTO;
}

/** What was filled in, with the company for which that was done. */
export const withApplicant = <Payload extends object>({ partyId, payload }: Pick<ProcessManagement<Payload>, "partyId" | "payload">) => ({
  ...payload.json,
  partyDemographics: { partyId: partyId.value },
});

export const deleteDraft = (refId: string): Promise<Answer> => baseService.remove({ url: "processManagement/{refId}" }, { refId });

/** What the bank asks for with a kind of loan. */
export interface LoanStage {
  DataSegments: { code: string }[];
  documentsList?: { documentTypeName: string; documentTypeDesc: string }[];
}

export async function fetchLoanStage(productCode: string): Promise<LoanStage> {
  const { jsonNode }: { jsonNode: { Stages: LoanStage[] } } = await baseService.fetch(
    { url: "v1/qzclpm/listDataSegments/{productCode}/LoanOrig?includeStageInfo=true", version: "ext" },
    { productCode },
  );
  return jsonNode.Stages[0]!;
}
