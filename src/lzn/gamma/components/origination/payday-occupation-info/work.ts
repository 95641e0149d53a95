import { fetchEmployments, saveEmployments } from "@/components/origination/employments";
import { countryOfCode, diallingCodeOf, type MobileNumber } from "@/framework/elements/api/fields/mobile-number";
import type { Applicant, ApplicationKeys } from "@/records/applications";

/** An applicant's current work, if there is any. */
interface Work {
  id?: string;
  employed: boolean | null;
  employerName: string;
  phone: MobileNumber;
}

interface Held {
  id: string;
  type: string;
  employerName?: string;
  primary?: boolean;
  contactDTOs?: { contactType: "WPH" | (string & {}); phone: { areaCode?: string; number: string } }[];
}

interface Place extends ApplicationKeys {
  applicant: Applicant;
}

export const newWork = (): Work => ({ employed: null, employerName: "", phone: { country: "US", number: "" } });

/** Clears the employer if the applicant isn't employed, so that it has to be entered again if they change this back. */
export const changeEmployed = (work: Work): void =>
  void (work.employed || Object.assign(work, { employerName: "", phone: newWork().phone }));

const unemployed = "UN";

export async function fetchWork(place: Place): Promise<Partial<Work> | undefined> {
  const [held] = await fetchEmployments<Held>(place);
  if (!held) return undefined;
  const phone = held.contactDTOs?.find(({ contactType }) => contactType === "WPH")?.phone;
  return {
    id: held.id,
    employed: held.type !== unemployed,
    employerName: held.employerName ?? "",
    phone: { country: countryOfCode(phone?.areaCode ?? "", "US") ?? "US", number: phone?.number ?? "" },
  };
}

/**
 * Saves the current employment, and keeps the others that are stored at the bank. Further stored details of this one are also kept, as long
 * as the employer is the same.
 */
export async function saveWork(work: Work, place: Place): Promise<void> {
  const { employed, employerName, phone } = work;
  const [held, ...others] = await fetchEmployments<Held>(place);
  const contactDTOs = [
    { contactType: "WPH" as const, phone: { areaCode: `+${diallingCodeOf(phone)}`, number: phone.number.replace(/\D/g, "") } },
  ];
  const primary = employed
    ? { ...(held?.type !== unemployed && held?.employerName === employerName && held), type: "EM", employerName, contactDTOs }
    : { type: unemployed, employerName: "" };
  const saved = await saveEmployments(place, [{ ...primary, id: held?.id, primary: true, profileStatus: "CURRENT" as const }, ...others]);
  work.id = saved[0]?.id;
  place.applicant.employments = undefined;
}
