import { months } from "./data/dates";
import type { User } from "./data/users";
import { digits } from "./server/digits";
import { refuse } from "./server/refusal";
import { get, post } from "./server/resource";
import { oneOf } from "./server/shape";
import { stored } from "./server/state";

const defaultMode = "SMS";

/** Where users want their one-time passwords, and who has the app that shows them without a network. */
const chosen = stored((): { user: User; mode: string }[] => []);
const offline = stored((): { user: User; registration: object }[] => []);

const drop = <T extends { user: User }>(records: T[], user: User) => {
  const at = records.findIndex((record) => record.user === user);
  return at < 0 ? undefined : records.splice(at, 1)[0];
};

export default [
  get("cz/v1/otprequestmode/userId", ({ user }) => ({
    currentMode: chosen.find((choice) => choice.user === user)?.mode ?? defaultMode,
    defaultMode,
  })),
  post(
    "cz/v1/otprequestmode/getotpmodedetails",
    { mode: oneOf("SMS", "EMAIL", "BOTH"), action: oneOf("UPDATE", "DELETE") },
    ({ user, body: { mode, action } }) => {
      drop(chosen, user);
      if (action === "UPDATE") chosen.push({ user, mode });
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
    if (!drop(offline, user)) refuse("PERN_OFF_0002", "You aren't registered.");
    return { referenceNumber: `TKN${digits(9)}` };
  }),
];
