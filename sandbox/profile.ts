/*
 * Tells signed-in users which of their details are shown and editable, lets them change the name
 * they sign in with, and lists the transactions they created. The list is found by comparing the
 * creator's name with the user's current `userName`.
 */
import { users } from "./data/users";
import { transactions } from "./server/approval";
import { get, put } from "./server/resource";
import { stored } from "./server/state";

/**
 * A field is shown but locked unless "Y" is passed.
 */
const entry = (fieldName: string, editable: "Y" | "N" = "N") => ({ fieldName, determinantValue: fieldName, displayValue: "Y", editable });

/** Which details users see of themselves, and which they may change. */
const configuration = stored(() => ({
  personalDetails: ["DOB", "PAN", "AADHAAR"].map((name) => entry(name)),
  contactDetails: [entry("EMAIL", "Y"), entry("PHONENO", "Y"), entry("ADDRESS", "Y")],
}));

/**
 * Compares exactly, including case. Users' own current names count as taken, too.
 */
const isTaken = (userName: string) => users.some((user) => user.userName === userName);

export default [
  get("profileConfig", { userProfileConfigDTO: configuration }),
  /** The id that a user signs in with. Where somebody else has it, the bank proposes others. */
  put("cz/v1/me/userAlias", { userAlias: "text" }, ({ user, body: { userAlias } }) => {
    // A taken name changes nothing. The answer then holds up to two free names, tried in the order
    // first.last, first.last1, first.last2, first.last3, all in lower case. If all four are taken,
    // the list is empty.
    if (isTaken(userAlias)) {
      const free = ["", "1", "2", "3"]
        .map((end) => `${user.firstName}.${user.lastName}${end}`.toLowerCase())
        .filter((name) => !isTaken(name));
      return { userAliasDTOList: free.slice(0, 2).map((name) => ({ userAliasDto: { userAlias: name } })) };
    }
    // Reached only if the name is free. The empty answer has no proposals, which sets it apart
    // from the one above.
    user.userName = userAlias;
    return {};
  }),
  get("me/sessions/{sessionId}", ({ user }) => ({
    auditList: transactions
      .filter(({ createdBy }) => createdBy === user.userName)
      .map(({ transactionId, taskDTO, creationDate, approvalDetails }) => ({
        id: transactionId,
        transactionDate: creationDate,
        transactionName: taskDTO.name,
        status: approvalDetails.status === "APPROVED" ? "Successful" : "Pending",
      })),
  })),
];
