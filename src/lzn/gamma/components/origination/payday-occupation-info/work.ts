import { fetchEmployments, saveEmployments } from "@/components/origination/employments";
import { countryOfCode, diallingCodeOf, type MobileNumber } from "@/framework/elements/api/fields/mobile-number";
import type { Applicant, ApplicationKeys } from "@/records/applications";

/** Where an applicant works at present, if anywhere. */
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

/** Whoever isn't employed after all, then is, names his employer anew. */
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

/** Keeps the other employments that the bank knows of, and what else it knows of this one, as long as it is with the same employer. */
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
