import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { FailedCall } from "@/base-models/request";
import { batchReads } from "@/base-models/service/batch-calls";
import { baseService } from "@/base-models/service-base";
import type { Applicant, ApplicationKeys, Employment } from "@/records/applications";
import type { Application } from "./application";
import { fetchEmployments, validateEmployments } from "./employments";
import type { Stage } from "./flows";
import { fetchJobTypes } from "./occupation-info/model";

/** The financial details that the bank asks about for one type of employment. */
interface Template {
  financialTemplateGroupDTOs?: {
    financialParameter: string;
    financialGroupParameters: { mandatory: boolean; financialParameterDTO: Enumerated }[];
  }[];
}

/** True for a page where financial details are entered separately for each employment, as far as the bank asks for them. */
export const isTemplated = ({ id }: Stage): boolean => id === "financial-template-base";

const fetchTemplates = ({ submissionId, applicantId }: ApplicationKeys, types: readonly string[]): Promise<Template[]> =>
  batchReads(() =>
    types.map(
      (employmentType, at): Promise<Template> =>
        baseService.fetch(
          {
            url: "submissions/{submissionId}/applicants/{applicantId}/financialParameter",
            query: { employmentType },
            headers: { "Content-Id": `${at}` },
            lists: ["financialTemplateGroupDTOs.financialGroupParameters"],
          },
          { submissionId, applicantId },
        ),
    ),
  );

async function fetchPresentEmployments(place: ApplicationKeys): Promise<readonly Employment[]> {
  const checked = await validateEmployments(place, { showMessage: false });
  // Some banks only confirm that the employments are valid, without returning them.
  return checked.length ? checked : (await fetchEmployments(place)).filter(({ endDate }) => !endDate);
}

/**
 * Reads an applicant's employments, with the financial details that the bank asks about for each. Empty if the bank needs to know more
 * about the employments first.
 */
export async function fetchTemplatedEmployments(place: ApplicationKeys): Promise<readonly Employment[]> {
  const employments = await fetchPresentEmployments(place).catch((error) => {
    if (error instanceof FailedCall && error.status) return [];
    throw error;
  });
  if (!employments.length) return [];
  const [templates, types = []] = await Promise.all([
    fetchTemplates(
      place,
      employments.map(({ type }) => type),
    ),
    employments.length > 1 ? unlessFailed(fetchJobTypes) : [],
  ]);
  return employments.map(({ id, type }, at) => ({
    id,
    type,
    name: types.find(({ code }) => code === type)?.description,
    groups: groupsOf(templates[at]!),
    demanded: groupsOf(templates[at]!, true),
  }));
}

const groupsOf = ({ financialTemplateGroupDTOs = [] }: Template, mandatoryOnly = false): Record<string, Enumerated[]> =>
  Object.fromEntries(
    financialTemplateGroupDTOs.map(({ financialParameter, financialGroupParameters }) => [
      financialParameter,
      financialGroupParameters
        .filter(({ mandatory }) => mandatory || !mandatoryOnly)
        .map(({ financialParameterDTO }) => financialParameterDTO),
    ]),
  );

/** Checks an applicant's financial details. The bank refuses if something mandatory is missing. */
export const validateFinances = (
  { submissionId, productGroupSerialNumber }: Application,
  applicants: readonly Applicant[],
): Promise<unknown> =>
  Promise.all(
    applicants.map(({ applicantId }) =>
      baseService.fetch(
        {
          url: "submissions/{submissionId}/applicants/{applicantId}/financialProfile/validateFinancials",
          query: { productGroupSerialNo: productGroupSerialNumber, applicantType: "Individual" },
          optional: true,
          throttle: false, // each try needs a new check
        },
        { submissionId, applicantId },
      ),
    ),
  );
