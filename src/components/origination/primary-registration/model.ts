import { baseService } from "@/base-models/service-base";
import { type ApplicationKeys, fetchApplicant } from "@/records/applications";

/** An applicant's personal details. */
export interface PrimaryInfo {
  salutation: "OTH" | (string & {});
  /** Entered if the list contains no suitable salutation. */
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
  /** Only for people who aren't US citizens: whether they are resident aliens. */
  citizenshipStatus: string;
  permanentResidence: boolean | null;
  /** Only for people who aren't permanent residents. */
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
  // The bank returns codes with spaces around them, and a single space if there is none.
  const entries = Object.entries(personalInfo ?? {}).map(([name, value]) => [name, typeof value === "string" ? value.trim() : value]);
  return personalInfo && Object.fromEntries(entries);
}

/**
 * Saves personal details. `applicant` contains the person's role in the application. The birth date may be missing if the application is
 * saved for later.
 */
export const savePrimaryInfo = <Role extends object>(
  place: ApplicationKeys,
  { birthDate, ...person }: Partial<PrimaryInfo>,
  applicant = {} as Role,
): Promise<unknown> =>
  baseService.update({ url, body: { personalInfo: { ...person, birthDate: birthDate || null }, ...applicant } }, place);
