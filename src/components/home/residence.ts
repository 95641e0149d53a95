import { observable } from "mobx";
import { signedInUser } from "@/framework/session/signed-in-user";
import { fetchHomeState } from "@/records/parties";

/** The state that somebody lives in, where products differ by it. */
export const residence = observable({
  state: "",
  /** The bank knows where the customer lives: no other state can be chosen. */
  known: false,
});

/** Takes a customer's state from the bank. Says whether that goes with the one that was chosen before. */
export async function readResidence(): Promise<boolean> {
  const user = await signedInUser();
  const home = user ? await fetchHomeState(user.partyId.value) : undefined;
  if (home === "") return false;
  if (home && residence.state && residence.state !== home) return false;
  if (home) Object.assign(residence, { state: home, known: true });
  return true;
}
