/*
 * Keeps each user's choices for SMS and missed call banking together with their PIN. Reads and
 * updates both start from registrationOf, which supplies defaults for users who have saved nothing
 * yet.
 */
import type { BankingRegistration } from "@/records/sms-banking";
import type { User } from "../data/users";
import { proved } from "../security/data/password-policies";
import { refuse } from "../server/refusal";
import { get, own, put, task } from "../server/resource";
import { stored } from "../server/state";

interface Registration extends BankingRegistration {
  pin?: string;
}

const registrations = stored(() => new Map<User, Registration>());

/**
 * The defaults are returned but not stored, so reading leaves the map as it is.
 */
const registrationOf = (user: User): Registration => registrations.get(user) ?? { smsBankingEnabled: true, missedCallEnabled: false };

export default own([
  get("smsbanking/pinRegistration", ({ user }) => {
    // Takes the PIN out, so it never appears in the response.
    const { pin: _, ...pinRegistrationDTO } = registrationOf(user);
    return { pinRegistrationDTO };
  }),
  task(
    "SB_N_PIN",
    "SMS Banking PIN",
    put(
      "smsbanking/pinRegistration",
      { "smsBankingEnabled?": "flag", "missedCallEnabled?": "flag", "pin?": "text" },
      ({ user, body: { pin, smsBankingEnabled, missedCallEnabled } }) => {
        // The PIN is text, so leading zeros count: "0412" passes, "412" doesn't.
        if (pin && !/^\d{4}$/.test(pin)) refuse("PERN_SMS_0001", "The pin should be a 4 digit number.");
        const before = registrationOf(user);
        // Fields missing from the request keep their previous value, so a switch can be changed
        // without sending the PIN again.
        registrations.set(user, {
          smsBankingEnabled: smsBankingEnabled ?? before.smsBankingEnabled,
          missedCallEnabled: missedCallEnabled ?? before.missedCallEnabled,
          pin: pin ?? before.pin,
        });
      },
    ),
    { ...proved, when: ({ body }) => !!body.pin },
  ),
]);
