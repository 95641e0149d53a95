/*
 * Keeps one mobile banking record per listed user in a map, which one route reads and two others
 * change. A registration request registers the user, ends the service, or edits the accounts,
 * number or status; a block request switches between active and blocked. Both check the current
 * status before they touch the record.
 */
import type { MobileBanking } from "@/records/mobile-banking";
import { type User, users } from "../data/users";
import { today } from "../server/clock";
import { refuse } from "../server/refusal";
import { get, own, post, put, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";

const unregistered = ({ party }: User): MobileBanking => ({ customerId: party.id.value, status: "NOT_REGISTERED" });

/**
 * The key is the user object itself, and each listed user gets a record at once, so the handlers
 * can read it with `!`.
 */
const registrations = stored(() => new Map<User, MobileBanking>(users.map((user) => [user, unregistered(user)])));

/** The status of the service after each action. Modifications (`MA` and `MB`) don't change it. */
const becomes: Record<string, MobileBanking["status"]> = { R: "ACTIVE", A: "ACTIVE", L: "BLOCKED" };

export default own([
  get("cz/v1/mobileBanking/registration", ({ user }) => ({
    mobileNumber: user.party.personalDetails.mobileNumber, // receives the first PIN
    ...registrations.get(user)!,
  })),
  task(
    "UM_N_MBR",
    "Mobile Banking Registration",
    post(
      "cz/v1/mobileBanking/registration",
      {
        status: oneOf("R", "D", "A", "L", "MA", "MB"),
        "primaryAccount?": "id",
        "secondaryAccount?": "id",
        "newMobileNumber?": "text",
      },
      ({ user, body: { status, newMobileNumber, ...accounts } }) => {
        const kept = registrations.get(user)!;
        // Registering needs an unregistered user, and each other action a registered one. `R`
        // while active gives true and false and is refused; `L` while active gives false and false
        // and passes.
        if ((status === "R") !== (kept.status === "NOT_REGISTERED")) refuse("PERN_MB_0001", "This isn't possible in the current status.");
        // A fresh record replaces the old one, so the accounts, number and registration date go
        // too.
        if (status === "D") return void registrations.set(user, unregistered(user));
        if (status === "R") {
          kept.mobileNumber = user.party.personalDetails.mobileNumber;
          kept.dateOfRegistration = today();
        }
        // `MA` and `MB` aren't in `becomes`, so the status falls back to the present one. Without
        // a new number the last source adds nothing, and the number stays.
        Object.assign(kept, accounts, { status: becomes[status] ?? kept.status }, newMobileNumber && { mobileNumber: newMobileNumber });
      },
    ),
    { approval: false },
  ),
  task(
    "UM_N_BMB",
    "Block/Unblock Mobile Banking",
    put("cz/v1/mobileBanking/block", { action: oneOf("BLOCK", "UNBLOCK"), userName: "text" }, ({ user, body }) => {
      const kept = registrations.get(user)!;
      // Only the typed name is put in lower case; the stored one is compared as it is.
      if (body.userName.toLowerCase() !== user.userName) refuse("PERN_MB_0002", "Please enter your own username.");
      if (kept.status === "NOT_REGISTERED") refuse("PERN_MB_0003", "Mobile number does not exist in host.");
      kept.status = body.action === "BLOCK" ? "BLOCKED" : "ACTIVE";
    }),
    { approval: false },
  ),
]);
