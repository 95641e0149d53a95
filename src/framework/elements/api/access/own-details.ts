import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayOf } from "@/base-models/dates";
import type { UserData } from "@/framework/dashboard-context";
import { fetchOwnParty } from "@/records/parties";
import type { PersonalDetails } from "@/records/password-policies";

/** How people write a date within a password. */
function writingsOf(date: string): string[] {
  const [year = "", month = "", day = ""] = dayOf(date).split("-");
  return [day + month + year, month + day + year, year + month + day, day + month + year.slice(2)];
}

/** What the page knows of the signed-in user. When a company's user was born only the bank knows: its record tells when it was founded. */
export async function fetchOwnDetails({ userProfile: user }: UserData, segment?: string): Promise<PersonalDetails> {
  if (!user) return {};
  const read = () => fetchOwnParty({ showMessage: false, selfLoader: true });
  const { birthDate } = (segment === "RETAIL" && (await unlessFailed(read))?.personalDetails) || {};
  return {
    userid: [user.userName],
    firstname: [user.firstName ?? ""],
    lastname: [user.lastName ?? ""],
    partyid: [user.partyId.value],
    dob: birthDate ? writingsOf(birthDate) : undefined,
  };
}
