import { observable } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import { signedInUser } from "@/framework/elements/api/access/visitor";

/** The state that somebody lives in, where products differ by it. */
export const residence = observable({
  state: "",
  /** It is a customer's, of whom the bank knows it: no other can be chosen. */
  known: false,
});

interface Place {
  type: string;
  status: string;
  postalAddress: { country: string; state?: string };
}

/** Only in the United States products differ by the state. */
const country = "US";

/** Where the bank knows a customer to live: empty for who lives in another country, nothing where it has no present address. */
async function fetchHomeState(partyId: string): Promise<string | undefined> {
  const { partyAddressDTO, applicantAddressDTO = [] }: { partyAddressDTO?: Place[]; applicantAddressDTO?: Place[] } =
    await baseService.fetch({ url: "parties/{partyId}/addresses" }, { partyId });
  const home = (partyAddressDTO ?? applicantAddressDTO).find(({ type, status }) => type === "RES" && status === "CURRENT");
  return home && (home.postalAddress.country === country ? home.postalAddress.state : "");
}

/** Whether a customer may have said that he lives there. */
export async function livesIn(state: string, partyId: string): Promise<boolean> {
  const home = await fetchHomeState(partyId);
  return home === undefined || home === state;
}

/** Takes a customer's state from the bank. Says whether that goes with the one that was chosen before. */
export async function readResidence(): Promise<boolean> {
  const user = await signedInUser();
  const home = user ? await fetchHomeState(user.partyId.value) : undefined;
  if (home === "") return false;
  if (home && residence.state && residence.state !== home) return false;
  if (home) Object.assign(residence, { state: home, known: true });
  return true;
}
