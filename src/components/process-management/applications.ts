/*
 * Gathers the calls that list, read and delete applications for credit, together with small
 * helpers that interpret them. The lists come from the same resource with different queries,
 * except for pending applications and loan stages, which have addresses of their own. An
 * application that is to be continued or shown goes through readApplication first and then
 * withApplicant, which turns the stored record into contents for the form.
 */
import type { Answer, CallOptions, Resulting } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { CreditProcess } from "@/records/credit-applications";

/**
 * Any type other than "AMEND_FACILITY" counts as a new facility for the callers.
 */
export const isAmendment = ({ type }: CreditProcess): boolean => type === "AMEND_FACILITY";

/**
 * Asks for no particular status, so the caller has to pick the ones it wants to show.
 */
export const fetchFacilityApplications = (): Promise<readonly CreditProcess[]> =>
  fetchList("processManagementDTOs", { url: "processManagement?moduleId=QZCFPM" });

/**
 * Asks for drafts of one module only, and turns throttling off for this call.
 */
export const fetchDrafts = (moduleId: string): Promise<readonly CreditProcess[]> =>
  fetchList("processManagementDTOs", { url: "processManagement", query: { moduleId, status: "DRAFT" }, throttle: false });

/** A company's applications for facilities on which the bank hasn't decided yet. */
export async function fetchPendingApplications(partyId: string): Promise<readonly CreditProcess[]> {
  const data: { pendingApplicationModelList?: CreditProcess[] } | undefined = await fetchRecord(
    "data",
    { url: "v1/credit-facility/{partyId}/applications", version: "ext" },
    { partyId },
  );
  // Without a record or without a list in it, the company has no pending applications, so callers
  // get an empty list and never undefined.
  return data?.pendingApplicationModelList ?? [];
}

export const fetchLoanApplications = (status: string, partyId: string): Promise<readonly CreditProcess[]> =>
  fetchList("processManagementDTOs", {
    url: "processManagement",
    query: { moduleId: "QZCLPM", status, partyId },
  });

/**
 * The options in "how" can't replace "lists", which is set after them. It names
 * facilityDetailsList on two levels, as a facility can contain others.
 */
export const readApplication = <Payload extends object>(refId: string, how?: CallOptions): Promise<CreditProcess<Payload>> =>
  fetchRecord(
    "processManagementDTO",
    {
      url: "processManagement/{refId}",
      ...how,
      lists: [
        "payload.json.facilityDetailsModel.facilityDetailsList",
        "payload.json.facilityDetailsModel.facilityDetailsList.facilityDetailsList",
      ],
    },
    { refId },
  );

/** Returns the contents of an application, with the company for which it was filled in. */
export const withApplicant = <Payload extends object>({ partyId, payload }: Pick<CreditProcess<Payload>, "partyId" | "payload">) => ({
  ...payload.json,
  partyDemographics: { partyId: partyId.value },
});

/**
 * As saysResult comes after the caller's options, it is in force whatever they contain.
 */
export const deleteDraft = (refId: string, how?: CallOptions): Promise<Answer<Resulting>> =>
  baseService.remove({ url: "processManagement/{refId}", ...how, saysResult: true }, { refId });

/** The segments and documents that the bank requires for a kind of loan. */
interface LoanStage {
  DataSegments: { code: string }[];
  /**
   * Optional, so callers must allow for a stage that names no documents.
   */
  documentsList?: { documentTypeName: string; documentTypeDesc: string }[];
}

export async function fetchLoanStage(productCode: string): Promise<LoanStage> {
  // Only the first stage in the answer is used; further ones are ignored.
  const [stage]: LoanStage[] = await fetchList(
    "Stages",
    { url: "v1/qzclpm/listDataSegments/{productCode}/LoanOrig?includeStageInfo=true", version: "ext", lists: ["DataSegments"] },
    { productCode },
  );
  // Relies on the bank returning at least one stage for the product code.
  return stage!;
}
