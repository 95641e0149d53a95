/*
 * Registers users for the phone's app by giving them an activation code that lasts a day. The
 * registrations map holds at most one entry for each user, which starting a registration replaces
 * and deregistering deletes. The status resource reads the same map.
 */
import { accountOf } from "../data/accounts";
import { type User, users } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { refuse } from "../server/refusal";
import { get, own, post, task } from "../server/resource";
import { stored } from "../server/state";

/** A user's registration for the phone's app: the code to enter there, and when it expires. */
interface Registration {
  activationCode: string;
  expires: number;
  registered: boolean;
}

const codeLasts = 24 * 3_600_000;
/**
 * This is a function so that each registration gets a code of its own and a day counted from that
 * moment: 24 × 3,600,000 = 86,400,000 milliseconds.
 */
const newCode = () => ({ activationCode: digits(9), expires: now().getTime() + codeLasts });

const registrations = stored(
  () =>
    new Map<User, Registration>(
      users.filter(({ userName }) => userName === "careful").map((user) => [user, { ...newCode(), registered: true }]),
    ),
);

export default own([
  get("cz/v1/MobileAppRegistration/getRegStatus", ({ user }) => {
    const kept = registrations.get(user);
    // A user who has never registered, or has deregistered, gets an empty object and not an error.
    if (!kept) return {};
    const status = { activationCode: kept.activationCode, regFlag: kept.registered ? "Y" : "N" };
    // An expired code is still returned, with `isCodeExpired` set to `Y`. Only the first of the
    // two objects has this flag.
    return {
      mobileAppRegistrationDTO: { ...status, isCodeExpired: kept.expires < now().getTime() ? "Y" : "N" },
      MobileAppRegistrationResponseDTO: status,
    };
  }),
  task(
    "UM_N_MAR",
    "Register for Mobile Application",
    [
      post("cz/v1/MobileAppRegistration/initiateregistration", ({ user }) => {
        // Starting again overwrites the entry, so the earlier code is dropped and a registered
        // user goes back to `N`.
        registrations.set(user, { ...newCode(), registered: false });
      }),
      post("cz/v1/MobileAppRegistration/initiatederegistration", ({ user }) => {
        // `delete` returns false if the map had no entry, so one call both removes the
        // registration and detects that there was none.
        if (!registrations.delete(user)) refuse("PERN_MAR_0001", "You are not registered for the mobile application.");
      }),
    ],
    { approval: false },
  ),
  get("cz/v1/mbservice/activate?phoneNumber={phoneNumber}", ({ user, query }) => {
    accountOf(user, query.get("accountNumber") ?? "", "CSA");
    return { status: { result: "SUCCESSFUL" } };
  }),
]);
