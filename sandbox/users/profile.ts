/*
 * Serves what surrounds a user's profile: which details are shown and editable, the sign-in ID,
 * and the transactions made during a session. Staff change the shared `configuration`, a new ID
 * goes through `renameUser`, and the session view is worked out from `sessionsOf` and
 * `transactions` on each request.
 */
import { fullNameOf, users } from "../data/users";
import { transactions } from "../server/approval";
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { by, get, own, post, put, task } from "../server/resource";
import { sessionsOf, shortId } from "../server/session";
import { listOf, oneOf } from "../server/shape";
import { renameUser } from "../server/state";
import { configuration } from "./data/profile-configuration";

const fieldShapes = listOf({ fieldName: "text", determinantValue: "text", displayValue: oneOf("Y", "N"), editable: oneOf("Y", "N") });
const fields = { personalDetails: fieldShapes, contactDetails: fieldShapes } as const;

/**
 * Any status not listed here is shown as "Pending".
 */
const outcomes: Record<string, string> = { APPROVED: "Successful", REJECTED: "Rejected" };

/**
 * Compares exactly, so the name must already be in lower case.
 */
const isTaken = (userName: string) => users.some((user) => user.userName === userName);

export default [
  enumeration("identificationType", { DOB: "Date of Birth", PAN: "PAN", AADHAAR: "Aadhaar Number", PASSPORT: "Passport Number" }),
  enumeration("contactPoint", { EMAIL: "Email", PHONENO: "Mobile Number", ADDRESS: "Address" }),
  get("profileConfig", { userProfileConfigDTO: configuration }),
  by(
    ["ADMIN"],
    task(
      "UM_M_PRF",
      "User Profile Maintenance",
      [
        post("profileConfig", fields, ({ body }) => void Object.assign(configuration, body)),
        put("profileConfig", fields, ({ body }) => void Object.assign(configuration, body)),
      ],
      { single: true },
    ),
  ),
  /** Changes the user ID for signing in. If it's taken, the bank suggests others instead. */
  own(
    put("cz/v1/me/userAlias", { userAlias: "text" }, ({ user, body }) => {
      const userAlias = body.userAlias.toLowerCase(); // the login ignores upper and lower case
      // The user's own current ID counts as taken too, so sending it again brings suggestions.
      if (isTaken(userAlias)) {
        // For "Asha Verma", this tries asha.verma, then asha.verma1 to asha.verma3. At most the
        // first two free ones are returned, and none if all four are taken.
        const free = ["", "1", "2", "3"]
          .map((end) => `${fullNameOf(user).replaceAll(" ", ".")}${end}`.toLowerCase())
          .filter((name) => !isTaken(name));
        return { userAliasDTOList: free.slice(0, 2).map((name) => ({ userAliasDto: { userAlias: name } })) };
      }
      renameUser(user.userName, userAlias);
      return {};
    }),
  ),
  get("me/sessions/{sessionId}", ({ user, sessionId }) => {
    const own = sessionsOf(user);
    const at = own.findIndex((session) => shortId(session) === sessionId);
    if (at < 0) refuse("PERN_COM_0404", "There is no such session.", 404);
    // A session lasts from its opening until the next one opens, which relies on the list being
    // oldest first. For the newest session there is no next, and "~" sorts after any digit, so it
    // has no end.
    const [from = "", to = "~"] = own.slice(at).map(({ opened }) => opened);
    // The start is included and the end isn't, so a transaction made just as the next session
    // opens belongs to that one.
    const done = transactions.filter(
      ({ createdBy, creationDate }) => createdBy === user.userName && creationDate >= from && creationDate < to,
    );
    return {
      auditList: done.map(({ transactionId, taskDTO, creationDate, approvalDetails }) => ({
        id: transactionId,
        transactionDate: creationDate,
        transactionName: taskDTO.name,
        status: outcomes[approvalDetails.status] ?? "Pending",
      })),
    };
  }),
];
