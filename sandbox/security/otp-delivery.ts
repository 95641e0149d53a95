/*
 * Shows and changes how a user receives one-time passwords, and registers or removes the user's
 * offline app. Changing the mode and registering the app belong to one task, while removing the
 * app is a plain request outside it. The app's routes share the `offlineApps` array, which holds
 * at most one entry per user as long as entries are added here.
 */
import { months } from "../data/dates";
import { digits } from "../server/digits";
import { refuse } from "../server/refusal";
import { asks, get, own, post, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { changeDelivery, defaultMode, deliveryOf, deliveryTask, offlineApps } from "./data/otp-modes";

export default own([
  get("cz/v1/otprequestmode/userId", ({ user }) => deliveryOf(user)),
  asks(post("cz/v1/offlineotp/read", ({ user }) => offlineApps.find((one) => one.user === user)?.registration ?? {})),
  task(
    deliveryTask.code,
    deliveryTask.name,
    [
      post(
        "cz/v1/otprequestmode/getotpmodedetails",
        { mode: oneOf("SMS", "EMAIL", "BOTH"), action: oneOf("UPDATE", "DELETE") },
        ({ user, body: { mode, action } }) => {
          // `DELETE` means going back to the default, so the sent mode is ignored then, although
          // it's still required. The result only selects the message: a falsy one means that
          // nothing changes.
          const changes = changeDelivery(user, action === "UPDATE" ? mode : defaultMode);
          return {
            message: {
              type: "INFO",
              detail: changes ? "Your OTP delivery mode changes in 24 hours." : "Your OTP delivery mode stays as it is.",
            },
          };
        },
      ),
      post("cz/v1/offlineotp/register", { regderegvalue: oneOf("Register") }, ({ user }) => {
        // The other routes stop at the first entry of a user, so a second one would stay hidden
        // from them.
        if (offlineApps.some((one) => one.user === user)) refuse("PERN_OFF_0001", "You are already registered.");
        const registration = {
          referenceNumber: `TKN${digits(9)}`,
          accountActivationCode: digits(8),
          accountExpireDate: months(1),
          customerId: `OTP${digits(6)}`,
        };
        // The same object is stored and returned, so reading it later gives the values that the
        // user has just received.
        offlineApps.push({ user, registration });
        return registration;
      }),
    ],
    deliveryTask,
  ),
  post("cz/v1/offlineotp/deRegister", { regderegvalue: oneOf("Deregister") }, ({ user }) => {
    const at = offlineApps.findIndex((one) => one.user === user);
    // Must come before `splice`: an index of -1 would remove the last entry, which belongs to
    // another user.
    if (at < 0) refuse("PERN_OFF_0002", "You aren't registered.");
    const [gone] = offlineApps.splice(at, 1);
    return { referenceNumber: gone!.registration.referenceNumber };
  }),
]);
