/*
 * Takes preprinted passwords through their life: a batch is generated, its kits are printed, and a
 * printed kit is then matched with one user. The steps share the `passwordKits` array and mark
 * their progress on the kit itself, through `printed` and `userAllocated`. The order is enforced
 * when a kit is matched, because `mapping` refuses one that isn't printed or is already allocated.
 * Kits pass through `asListed` before they're returned.
 */
import { usersFor } from "../data/user-records";
import type { User } from "../data/users";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, oneOf, wholeRecord } from "../server/shape";
import { newKits, type PasswordKit, passwordKits, printKit } from "./data/password-kits";
import { giveOut } from "./data/password-letters";

const userType = oneOf("CORPORATE", "RETAIL");
const passwordType = oneOf("LOGIN", "TPIN");
/** A kit without its password, which no screen may receive. */
const asListed = ({ password: _, printed: __, ...kit }: PasswordKit) => kit;

/**
 * Finds the user and the printed password that are to be matched. Refused if they don't fit, both when it's requested and when it's
 * approved.
 */
function mapping(administrator: User, wanted: { userId: string; passwordRefNumber: string; passwordType: string }) {
  // Searches only the users of this administrator, so others are refused like unknown ones. What
  // the request calls `userId` is compared with the user name.
  const user = findOrRefuse(usersFor(administrator), wanted.userId, "userName");
  // The type must fit too: a correct number with `TPIN` instead of `LOGIN` finds nothing.
  const kit = passwordKits.find(
    ({ passwordRefNumber, passwordType }) => passwordRefNumber === wanted.passwordRefNumber && passwordType === wanted.passwordType,
  );
  // An unknown kit and an unprinted one get the same answer. The `return` also tells the type
  // checker that `kit` exists from here on.
  if (!kit?.printed) return refuse("PERN_PPP_0002", "There is no printed password with this reference number.");
  if (kit.userAllocated) refuse("PERN_PPP_0003", "User is already allocated for this particular reference number");
  if (user.locked || user.revoked) refuse("PERN_PPP_0004", "The user must be active and unlocked.");
  // Only retail or not retail counts. A `CORPORATE` kit suits a user of any segment but `RETAIL`;
  // a `RETAIL` kit for such a user gives true and false and is refused.
  if ((kit.userType === "RETAIL") !== (user.segment === "RETAIL"))
    refuse("PERN_PPP_0005", "This password was made for another type of user.");
  return { user, kit };
}

export default by(
  ["ADMIN"],
  [
    get("cz/v1/preprintpassword/listpreprintpassword", ({ query }) => ({
      prePrintDTOs: where(passwordKits, query, "userType", "passwordType", "passwordRefNumber", "userAllocated", "partyId", {
        batchId: ({ batchID }, wanted) => batchID === wanted,
        // `Y` selects printed kits and any other value unprinted ones.
        printstatus: ({ printed }, wanted) => printed === (wanted === "Y"),
        // `userAllocated` holds a user name or nothing, so it's turned into a yes or no before the
        // comparison.
        status: ({ userAllocated }, wanted) => !!userAllocated === (wanted === "Y"),
        // Both ends of the period are included.
        fromDate: ({ generated }, wanted) => generated >= wanted,
        toDate: ({ generated }, wanted) => generated <= wanted,
      }).map(asListed),
    })),
    get("cz/v1/pinMailer/checkAvaibility?passwordRefNo={passwordRefNo}", ({ passwordRefNo }) => {
      const kit = passwordKits.find(({ passwordRefNumber, printed }) => printed && passwordRefNumber === passwordRefNo);
      // Has three outcomes: `Y` for an allocated kit, `N` for a free one, and no value if no
      // printed kit has this number.
      return { isAssigned: kit && (kit.userAllocated ? "Y" : "N") };
    }),
    task(
      "UM_M_PPG",
      "Generate Pre Printed Password",
      [
        post("cz/v1/preprintpassword", { userType, passwordType, noOfPasswords: "number" }, ({ body }) => {
          // Both limits are allowed: 500 passes and 501 doesn't. The lower one also ensures that
          // there's a first kit from which to read the batch ID below.
          if (body.noOfPasswords < 1 || body.noOfPasswords > 500) refuse("PERN_PPP_0001", "You can generate 1 to 500 passwords at a time.");
          const kits = newKits(body.noOfPasswords, body.userType, body.passwordType);
          // New kits go to the front, so the latest batch is listed first.
          passwordKits.unshift(...kits);
          return { batchId: kits[0]!.batchID };
        }),
      ],
      { approval: false },
    ),
    task(
      "UM_M_PPP",
      "Print Pre Printed Password",
      [
        put(
          "cz/v1/preprintpassword/print",
          { prePrintDTOs: listOf(wholeRecord({ passwordRefNumber: "text", userType, "userAllocated?": "text" })) },
          ({ body }) => {
            // Finds all kits before the first is printed, so one unknown number refuses the
            // request with nothing printed.
            const kits = body.prePrintDTOs.map(({ passwordRefNumber }) =>
              findOrRefuse(passwordKits, passwordRefNumber, "passwordRefNumber"),
            );
            // Kits that are already printed are passed over but still returned, so repeating a
            // request doesn't print them again.
            for (const kit of kits) if (!kit.printed) printKit(kit);
            return { prePrintDTOs: kits.map(asListed) };
          },
        ),
      ],
      { approval: false },
    ),
    task(
      "UM_M_PPM",
      "Map Pre-Printed Password",
      put("cz/v1/preprintpassword/mapUser", { userId: "text", passwordRefNumber: "text", passwordType }, (call) => {
        const { user, kit } = mapping(call.user, call.body);
        // Marks the kit as used, which makes `mapping` refuse it from now on.
        Object.assign(kit, { userAllocated: user.userName, partyId: user.party.id.value });
        // The user gets the password of this very kit, so that the printed paper works.
        giveOut(user, kit.passwordType, kit.password, 2);
      }),
    ),
  ],
);
