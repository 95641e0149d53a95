import type { CallOptions } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { ApplicationKeys, Employment } from "@/records/applications";

/** An employment as the bank numbers it. */
interface Profile extends Employment {
  /** The one that counts most. */
  primary?: boolean;
  /** Of one that is over. */
  endDate?: string;
}

interface Profiles<Kind extends Profile> {
  employmentProfiles?: Kind[];
}

const url = "submissions/{submissionId}/applicants/{applicantId}/employments";

/** The bank may answer with the list turned round, the primary one last. */
const primaryFirst = <Kind extends Profile>({ employmentProfiles: all = [] }: Profiles<Kind>): Kind[] => {
  const inOrder = all.at(-1)?.primary ? all.toReversed() : all;
  return [...inOrder.filter(({ primary }) => primary), ...inOrder.filter(({ primary }) => !primary)];
};

export async function fetchEmployments<Kind extends Profile>({ submissionId, applicantId }: ApplicationKeys): Promise<Kind[]> {
  return primaryFirst<Kind>(await baseService.fetch({ url, optional: 404 }, { submissionId, applicantId }));
}

export const fetchPrimaryEmployment = async (place: ApplicationKeys): Promise<Employment[]> => (await fetchEmployments(place)).slice(0, 1);

/** Sends the whole list. How the bank has numbered it, its answer tells or, where that has no list, the next read. */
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

/** The employments with finances to state. The bank refuses where it wants to know of more years. */
export const validateEmployments = ({ submissionId, applicantId }: ApplicationKeys, how?: CallOptions): Promise<Employment[]> =>
  fetchList("employmentProfiles", { url: `${url}/validateEmployments`, ...how, optional: 404 }, { submissionId, applicantId });
