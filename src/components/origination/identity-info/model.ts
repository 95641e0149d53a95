import { baseService } from "@/framework/base-models/service-base";
import type { Option } from "@/framework/elements/api/display/options";
import { fetchCountryList, fetchStates } from "@/framework/elements/api/places/countries";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";

/** What an applicant is known by: the number that every citizen has, and one document. */
export interface Identity {
  ssn: string;
  type: string;
  id: string;
  placeOfIssue: string;
  issueDate: string;
  expiryDate: string;
}

interface Place {
  submissionId: string;
  applicantId: string;
}

interface Identification extends Omit<Identity, "ssn" | "issueDate" | "expiryDate"> {
  issueDate?: string;
  expiryDate?: string;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/identifications";

export async function fetchIdentity(place: Place): Promise<Partial<Identity> | undefined> {
  const { identifications = [] }: { identifications?: Partial<Identification>[] } = await baseService.fetch({ url }, place);
  if (!identifications.length) return undefined;
  const document = identifications.findLast(({ type }) => type !== "SSN") ?? {};
  const { type = "", id = "", placeOfIssue = "", issueDate = "", expiryDate = "" } = document;
  return {
    ssn: identifications.find(({ type }) => type === "SSN")?.id ?? "",
    ...{ type, id, placeOfIssue },
    issueDate: issueDate.slice(0, 10),
    expiryDate: expiryDate.slice(0, 10),
  };
}

export function saveIdentity(place: Place, { ssn, ...document }: Identity): Promise<unknown> {
  const { issueDate, expiryDate } = document;
  const dated = { ...document, issueDate: issueDate || undefined, expiryDate: expiryDate || undefined };
  const identificationDTOs = [...(ssn ? [{ type: "SSN", id: ssn }] : []), dated];
  return baseService.add({ url, data: JSON.stringify({ identificationDTOs }), repeatable: true }, place);
}

/** Who issues a kind of document, where that isn't a state of the applicant's country: a country, a state of another one, or nobody of these. */
const issuers: Record<string, "countries" | "CA" | "MX" | "none"> = {
  PAS: "countries",
  CDL: "CA",
  MDL: "MX",
  MCC: "none",
  PAN: "none",
  AAD: "none",
  VOT: "none",
};

/** Whether such a document says when it was issued, and until when it holds. */
export const isDated = (type: string): boolean => !["PAN", "AAD", "VOT"].includes(type);

/** Where a document of this kind may have been issued. */
export function placesOfIssue(type: string, country: string): Promise<readonly Option[]> | readonly Option[] {
  const issuer = issuers[type] ?? country;
  if (issuer === "none") return [];
  return issuer === "countries" ? fetchCountryList() : fetchStates(issuer);
}

export const placeOfIssueName = ({ type, placeOfIssue }: Identity, country: string): string =>
  issuers[type] === "countries" ? countryName(placeOfIssue) : stateName(placeOfIssue, issuers[type] ?? country);
