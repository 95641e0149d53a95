import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayOf } from "@/base-models/dates";
import type { UserData } from "@/framework/dashboard-context";
import { fetchOwnParty } from "@/records/parties";
import type { PersonalDetails } from "@/records/password-policies";

/** Whose password it is, as far as the page knows him. Empty is what he doesn't have. */
export interface PasswordOwner {
  userName?: string;
  firstName?: string;
  lastName?: string;
  partyId?: string;
  birthDate?: string | null;
}

/** How people write a date within a password. */
function writingsOf(date: string): string[] {
  const [year = "", month = "", day = ""] = dayOf(date).split("-");
  return [day + month + year, month + day + year, year + month + day, day + month + year.slice(2)];
}

export const personalDetailsOf = ({ userName, firstName, lastName, partyId, birthDate }: PasswordOwner): PersonalDetails => ({
  userid: userName,
  firstname: firstName,
  lastname: lastName,
  partyid: partyId,
  dob: birthDate ? writingsOf(birthDate) : undefined,
});

/** What the page knows of the signed-in user. When a company's user was born only the bank knows: its record tells when it was founded. */
export async function fetchOwnDetails({ userProfile: user }: UserData, segment?: string): Promise<PasswordOwner> {
  if (!user) return {};
  const read = () => fetchOwnParty({ showMessage: false, selfLoader: true });
  const { birthDate } = (segment === "RETAIL" && (await unlessFailed(read))?.personalDetails) || {};
  const { userName, firstName = "", lastName = "", partyId } = user;
  return { userName, firstName, lastName, partyId: partyId.value, birthDate };
}
