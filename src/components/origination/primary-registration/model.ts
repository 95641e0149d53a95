import { baseService } from "@/framework/base-models/service-base";

/** An applicant's particulars. */
export interface PrimaryInfo {
  salutation: string;
  /** Where the list has none that fits. */
  otherSalutation: string;
  firstName: string;
  middleName: string;
  lastName: string;
  birthDate: string;
  gender: string;
  maritalStatus: string;
  noOfDependants: number | null;
  citizenship: string;
  email: string;
}

export const newPrimaryInfo = (): PrimaryInfo => ({
  salutation: "",
  otherSalutation: "",
  firstName: "",
  middleName: "",
  lastName: "",
  birthDate: "",
  gender: "",
  maritalStatus: "",
  noOfDependants: null,
  citizenship: "",
  email: "",
});

interface Place {
  submissionId: string;
  applicantId: string;
}

const url = "submissions/{submissionId}/applicants/{applicantId}";

export async function fetchPrimaryInfo(place: Place): Promise<Partial<PrimaryInfo> | undefined> {
  const { applicant }: { applicant: { personalInfo?: Partial<PrimaryInfo> } } = await baseService.fetch({ url }, place);
  return applicant.personalInfo;
}

export const savePrimaryInfo = (place: Place, personalInfo: object): Promise<unknown> =>
  baseService.update({ url, data: JSON.stringify({ personalInfo }) }, place);
