import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Option } from "@/framework/elements/api/display/options";
import { fetchCountryList, fetchStates } from "@/framework/elements/api/places/countries";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";
import type { ApplicationKeys } from "@/records/applications";

/** An applicant's identification: the social security number and one document. */
export interface Identity {
  ssn: string;
  type: "PAS" | "SSN" | "PAN" | "AAD" | "VOT" | "CDL" | "MDL" | "MCC" | (string & {});
  id: string;
  placeOfIssue: string;
  issueDate: string;
  expiryDate: string;
  /** The bank's IDs of the two entries, once they are stored. */
  known: { ssn?: string; document?: string };
}

interface Identification extends Omit<Identity, "ssn" | "issueDate" | "expiryDate" | "known"> {
  identificationId?: string;
  issueDate?: string;
  expiryDate?: string;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/identifications";

export async function fetchIdentity(place: ApplicationKeys): Promise<Partial<Identity> | undefined> {
  const identifications: Partial<Identification>[] = await fetchList("identifications", { url, optional: 404 }, place);
  if (!identifications.length) return undefined;
  const document = identifications.findLast(({ type }) => type !== "SSN") ?? {};
  const { type = "", id = "", placeOfIssue = "", issueDate = "", expiryDate = "" } = document;
  const number = identifications.find(({ type }) => type === "SSN");
  return {
    ssn: number?.id ?? "",
    known: { ssn: number?.identificationId, document: document.identificationId },
    type,
    id,
    placeOfIssue,
    issueDate,
    expiryDate,
  };
}

/**
 * Saves the social security number and the identity document. An entry with an ID changes the stored one. Without an ID, it replaces it.
 */
export async function saveIdentity(place: ApplicationKeys, identity: Identity, numbered = true): Promise<void> {
  const { ssn, known, type, issueDate, expiryDate, ...document } = identity;
  const numberOf = (part: keyof typeof known) => ({ identificationId: numbered ? known[part] : undefined });
  const identificationDTOs = [
    ...(ssn ? [{ type: "SSN", id: ssn, ...numberOf("ssn") }] : []),
    {
      ...document,
      type: type || undefined,
      issueDate: issueDate || undefined,
      expiryDate: expiryDate || undefined,
      ...numberOf("document"),
    },
  ];
  await baseService.add({ url, body: { identificationDTOs }, repeatable: true }, place);
  const held = await unlessFailed(() => fetchIdentity(place));
  runInAction(() => Object.assign(known, held?.known));
}

/**
 * The places where documents are issued, by type: a country, a state of Canada or Mexico, or no particular place. Other documents are
 * issued in a state of the applicant's country.
 */
const issuers: Record<string, "countries" | "CA" | "MX" | "none"> = {
  PAS: "countries",
  CDL: "CA",
  MDL: "MX",
  MCC: "none",
  PAN: "none",
  AAD: "none",
  VOT: "none",
};

/** True if this type of document has a date of issue and an expiry date. */
export const isDated = (type: string): boolean => !["PAN", "AAD", "VOT"].includes(type);

/** Lists the places where this type of document can be issued. */
export function placesOfIssue(type: string, country: string): Promise<readonly Option[]> | readonly Option[] {
  const issuer = issuers[type] ?? country;
  if (issuer === "none") return [];
  return issuer === "countries" ? fetchCountryList() : fetchStates(issuer);
}

export const placeOfIssueName = ({ type, placeOfIssue }: Identity, country: string): string =>
  issuers[type] === "countries" ? countryName(placeOfIssue) : stateName(placeOfIssue, issuers[type] ?? country);
