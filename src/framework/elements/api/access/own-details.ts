import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayOf } from "@/base-models/dates";
import type { UserData } from "@/framework/dashboard-context";
import { fetchOwnParty } from "@/records/parties";
import type { PersonalDetails } from "@/records/password-policies";

/** The known details of the user whose password it is. An empty text means that the user doesn't have this detail. */
export interface PasswordOwner {
  userName?: string;
  firstName?: string;
  lastName?: string;
  partyId?: string;
  birthDate?: string | null;
}

/** Returns the ways in which people write a date in a password. */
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

/**
 * Returns the personal details of the user who is logged in. The date of birth is only known for retail customers: a company's record
 * contains the date of its foundation.
 */
export async function fetchOwnDetails({ userProfile: user }: UserData, segment?: string): Promise<PasswordOwner> {
  if (!user) return {};
  const read = () => fetchOwnParty({ showMessage: false, selfLoader: true });
  const { birthDate } = (segment === "RETAIL" && (await unlessFailed(read))?.personalDetails) || {};
  const { userName, firstName = "", lastName = "", partyId } = user;
  return { userName, firstName, lastName, partyId: partyId.value, birthDate };
}
