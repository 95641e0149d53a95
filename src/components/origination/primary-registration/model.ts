import { baseService } from "@/base-models/service-base";
import { type ApplicationKeys, fetchApplicant } from "@/records/applications";

/** An applicant's particulars. */
export interface PrimaryInfo {
  salutation: "OTH" | (string & {});
  /** Where the list has none that fits. */
  otherSalutation: string;
  firstName: string;
  middleName: string;
  lastName: string;
  suffix: string;
  birthDate: string;
  gender: string;
  maritalStatus: string;
  noOfDependants: number | null;
  citizenship: "US" | (string & {});
  /** Of those who live in this country without being its citizens. */
  citizenshipStatus: string;
  permanentResidence: boolean | null;
  /** Of those who aren't permanent residents. */
  residentCountry: string;
  email: string;
}

export const newPrimaryInfo = (): PrimaryInfo => ({
  salutation: "",
  otherSalutation: "",
  firstName: "",
  middleName: "",
  lastName: "",
  suffix: "",
  birthDate: "",
  gender: "",
  maritalStatus: "",
  noOfDependants: null,
  citizenship: "",
  citizenshipStatus: "",
  permanentResidence: null,
  residentCountry: "",
  email: "",
});

const url = "submissions/{submissionId}/applicants/{applicantId}";

export async function fetchPrimaryInfo(place: ApplicationKeys): Promise<Partial<PrimaryInfo> | undefined> {
  const { personalInfo }: { personalInfo?: Partial<PrimaryInfo> } = await fetchApplicant(place);
  // Codes arrive with blanks around them, and a single blank where there is none.
  const entries = Object.entries(personalInfo ?? {}).map(([name, value]) => [name, typeof value === "string" ? value.trim() : value]);
  return personalInfo && Object.fromEntries(entries);
}

/** `applicant` says whose particulars they are. Whoever saves for later may not have given his birthday yet. */
export const savePrimaryInfo = <Role extends object>(
  place: ApplicationKeys,
  { birthDate, ...person }: Partial<PrimaryInfo>,
  applicant = {} as Role,
): Promise<unknown> =>
  baseService.update({ url, body: { personalInfo: { ...person, birthDate: birthDate || null }, ...applicant } }, place);
