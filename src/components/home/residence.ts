import { observable } from "mobx";
import { signedInUser } from "@/framework/session/signed-in-user";
import { fetchHomeState } from "@/records/parties";

/** The user's state of residence, for products that differ by state. */
export const residence = observable({
  state: "",
  /** True if the bank knows the customer's state. No other one can be chosen then. */
  known: false,
});

/**
 * Reads the customer's state from the bank. Returns false if the customer lives in another country, or in another state than the one that
 * was chosen before.
 */
export async function readResidence(): Promise<boolean> {
  const user = await signedInUser();
  const home = user ? await fetchHomeState(user.partyId.value) : undefined;
  if (home === "") return false;
  if (home && residence.state && residence.state !== home) return false;
  if (home) Object.assign(residence, { state: home, known: true });
  return true;
}
