/*
 * Keeps track of how users get their one-time passwords: the delivery mode, and registration for
 * the offline app. A new mode waits for 24 hours in `changes` before it moves to the user's
 * preferences, while registrations take effect at once. Both stores go by the user object, not the
 * user name.
 */
import { months } from "./data/dates";
import type { User } from "./data/users";
import { digits } from "./server/digits";
import { refuse } from "./server/refusal";
import { get, post } from "./server/resource";
import { oneOf } from "./server/shape";
import { stored } from "./server/state";

const defaultMode = "SMS";

/** Who has the app that shows one-time passwords without a network. */
const offline = stored((): { user: User; registration: object }[] => []);

/** The modes that users have chosen, and from when on they hold. */
const changes = stored(() => new Map<User, { mode: string; from: string }>());

/**
 * No timer applies a change. One that is due moves to the preferences when this is called, so
 * callers get the mode that holds now.
 */
function deliveryOf(user: User) {
  const pending = changes.get(user);
  if (pending && Date.parse(pending.from) <= Date.now()) {
    user.preferences.otpDeliveryMode = pending.mode;
    changes.delete(user);
  }
  return { currentMode: user.preferences.otpDeliveryMode ?? defaultMode, defaultMode, pending: changes.get(user) };
}

export default [
  get("cz/v1/otprequestmode/userId", ({ user }) => deliveryOf(user)),
  post(
    "cz/v1/otprequestmode/getotpmodedetails",
    { mode: oneOf("SMS", "EMAIL", "BOTH"), action: oneOf("UPDATE", "DELETE") },
    ({ user, body: { mode, action } }) => {
      // "DELETE" goes back to the default, whichever mode is sent with it.
      const wanted = action === "UPDATE" ? mode : defaultMode;
      if (deliveryOf(user).currentMode === wanted) {
        // Asking for the current mode withdraws a waiting change: with SMS in use and EMAIL
        // waiting, SMS drops EMAIL.
        changes.delete(user);
        return { message: { detail: "Your OTP delivery mode stays as it is." } };
      }
      // Replaces a waiting change, so the 24 hours start again.
      changes.set(user, { mode: wanted, from: new Date(Date.now() + 24 * 3_600_000).toISOString() });
      return { message: { detail: "Your OTP delivery mode changes in 24 hours." } };
    },
  ),
  post("cz/v1/offlineotp/read", ({ user }) => offline.find((one) => one.user === user)?.registration ?? {}),
  post("cz/v1/offlineotp/register", { regderegvalue: oneOf("Register") }, ({ user }) => {
    if (offline.some((one) => one.user === user)) refuse("PERN_OFF_0001", "You are registered already.");
    const registration = {
      referenceNumber: `TKN${digits(9)}`,
      accountActivationCode: digits(8),
      accountExpireDate: months(1),
      customerId: `OTP${digits(6)}`,
    };
    offline.push({ user, registration });
    return registration;
  }),
  post("cz/v1/offlineotp/deRegister", { regderegvalue: oneOf("Deregister") }, ({ user }) => {
    const at = offline.findIndex((one) => one.user === user);
    if (at < 0) refuse("PERN_OFF_0002", "You aren't registered.");
    offline.splice(at, 1);
    return { referenceNumber: `TKN${digits(9)}` };
  }),
];
