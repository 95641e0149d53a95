import type { CallOptions } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { ApplicationKeys, Employment } from "@/records/applications";

/** An employment, with its ID at the bank. */
interface Profile extends Employment {
  /** True for the main employment. */
  primary?: boolean;
  /** Only for past employments. */
  endDate?: string;
}

interface Profiles<Kind extends Profile> {
  employmentProfiles?: Kind[];
}

const url = "submissions/{submissionId}/applicants/{applicantId}/employments";

/** Returns the employments with the primary one first. The bank may return the list in reverse order. */
const primaryFirst = <Kind extends Profile>({ employmentProfiles: all = [] }: Profiles<Kind>): Kind[] => {
  const inOrder = all.at(-1)?.primary ? all.toReversed() : all;
  return [...inOrder.filter(({ primary }) => primary), ...inOrder.filter(({ primary }) => !primary)];
};

export async function fetchEmployments<Kind extends Profile>({ submissionId, applicantId }: ApplicationKeys): Promise<Kind[]> {
  return primaryFirst<Kind>(await baseService.fetch({ url, optional: 404 }, { submissionId, applicantId }));
}

export const fetchPrimaryEmployment = async (place: ApplicationKeys): Promise<Employment[]> => (await fetchEmployments(place)).slice(0, 1);

/**
 * Saves the whole list. Returns the employments with their IDs, which come from the response or, if it contains no list, from another
 * request.
 */
export async function saveEmployments<Sent extends object>(
  { submissionId, applicantId }: ApplicationKeys,
  employmentDTOs: readonly Sent[],
): Promise<Profile[]> {
  const place = { submissionId, applicantId };
  const answered = primaryFirst<Profile>(await baseService.add({ url, body: { employmentDTOs }, repeatable: true }, place));
  return answered.length ? answered : fetchEmployments<Profile>(place);
}

export const deleteEmployment = ({ submissionId, applicantId }: ApplicationKeys, id: string): Promise<unknown> =>
  baseService.remove({ url: `${url}/{id}` }, { submissionId, applicantId, id });

/** Lists the employments for which financial details are needed. The bank refuses if it needs employments from more years. */
export const validateEmployments = ({ submissionId, applicantId }: ApplicationKeys, how?: CallOptions): Promise<Employment[]> =>
  fetchList("employmentProfiles", { url: `${url}/validateEmployments`, ...how, optional: 404 }, { submissionId, applicantId });
