/*
 * Lists the passwords waiting to be sent or already sent, and sends the chosen ones by letter or
 * e-mail. The list combines letters of the same user and status into one row, so a request names
 * rows and has to be turned back into single letters. This is done for the whole request before
 * the first letter is sent. Both directions leave out letters for which `isOver` is true.
 */
import { recordOf, usersFor } from "../data/user-records";
import { now } from "../server/clock";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { letters, type PasswordLetter, send } from "./data/password-letters";

/** True if the user has chosen a password since this one was sent. Sending another letter would replace the user's own password. */
const isOver = ({ user, passwordType, printStatus }: PasswordLetter) =>
  printStatus === "Printed" && !!(passwordType === "LOGIN" ? user.passwordSince : user.tpinSince);

/** Passwords that are to be sent or have been sent, with one row per user and status. */
function rows() {
  const current = letters.filter((letter) => !isOver(letter));
  // Keeps the first letter of each pair of user and status. Someone with a new `LOGIN`, a new
  // `TPIN` and a printed `LOGIN` gets two rows, not three.
  const isFirst = ({ user, printStatus }: PasswordLetter, at: number) =>
    current.findIndex((other) => other.user === user && other.printStatus === printStatus) === at;
  return current.filter(isFirst).map(({ user, printStatus, generated }) => {
    // Collects the other letters of the pair, so that the row can name all their password types.
    // Its time is that of the first letter.
    const same = current.filter((other) => other.user === user && other.printStatus === printStatus);
    const { username, emailId, ...record } = recordOf(user);
    const types = [...new Set(same.map(({ passwordType }) => passwordType))];
    // `user` stays in the row so that the route can filter by administrator; the route removes it
    // before it answers.
    return { ...record, user, userID: username, userName: username, emailId, printStatus, passwordTypes: types, generated };
  });
}

type Row = ReturnType<typeof rows>[number];

/**
 * Compares only the first ten characters, the day of an ISO time, so a letter made in the evening
 * of the last day still counts.
 */
const onDay = (compare: (day: string, wanted: string) => boolean) => (row: Row, wanted: string) =>
  compare(row.generated.slice(0, 10), wanted.slice(0, 10));

/** A user name, the row's status and the way to send it, e.g. `viewerResetemail`. Some requests contain only a user name. */
const entry = /^(.+?)(New|Reset|Printed)(print|email)$/;

export default by(
  ["ADMIN"],
  [
    get("users?isUserPasswordPrint=true", ({ user: administrator, query }) => ({
      userPrintInformationDTOList: where(
        rows().filter(({ user }) => usersFor(administrator).includes(user)),
        query,
        "firstName~",
        "lastName~",
        "emailId~",
        "mobileNumber",
        "partyId",
        {
          userType: ({ userType }, wanted) => userType.enterpriseRoleId === wanted,
          passwordGenerationType: ({ printStatus }, wanted) => printStatus === wanted,
          // Sorts a copy, as sorting in place would reorder the row's own list. The whole set must
          // match: `TPIN` and `LOGIN` become `LOGIN,TPIN`, which a search for `LOGIN` alone
          // doesn't find.
          passwordType: ({ passwordTypes }, wanted) => [...passwordTypes].sort().join() === wanted,
          username: ({ userName }, wanted) => userName.toLowerCase().includes(wanted.toLowerCase()),
          passwordGenerationFromDate: onDay((day, wanted) => day >= wanted),
          pswdGenerationToDate: onDay((day, wanted) => day <= wanted),
        },
      ).map(({ user: _, ...row }) => row),
    })),
    task(
      "UM_M_PRN",
      "Password Print",
      post("userPrintInformation/print", { userID: listOf("text"), userPrintDocs: listOf(oneOf("LOGIN", "TPIN")) }, ({ body }) => {
        // An entry without a matching letter refuses the whole request here, while nothing has
        // been sent yet.
        const wanted = body.userID.map((text) => {
          // `viewerResetemail` gives `viewer`, `Reset` and `email`. If the pattern doesn't match,
          // the whole text is the user name, any status fits and the way is `print`.
          const [, userName = text, printStatus, way = "print"] = entry.exec(text) ?? [];
          const own = letters.filter(
            (letter) =>
              letter.user.userName === userName &&
              !isOver(letter) &&
              (!printStatus || letter.printStatus === printStatus) &&
              body.userPrintDocs.includes(letter.passwordType),
          );
          if (!own.length) refuse("PERN_PRN_0001", say`There is no such password of ${userName}.`);
          return { own, way };
        });
        // Two entries can lead to the same letter, and the set makes sure that it's sent once.
        const done = new Set(wanted.flatMap(({ own }) => own));
        for (const letter of done) {
          // Gathers the ways from all entries that include this letter. `viewerNewprint` with
          // `viewerNewemail` results in one call with both `letter` and `e-mail`; a repeated way
          // is dropped.
          const ways = wanted.filter(({ own }) => own.includes(letter)).map(({ way }) => (way === "email" ? "e-mail" : "letter"));
          send(letter, [...new Set(ways)]);
        }
        // There's one item per letter, so a user with both password types appears twice.
        // `currDate` is the UTC time cut to its first 14 digits, from the year to the second.
        return {
          userResponseDTOList: [...done].map(({ user, passwordType }) => ({
            userID: user.userName,
            firstName: user.firstName,
            lastName: user.lastName,
            passwordType,
          })),
          encrKey: encodeURIComponent("key store 1"),
          printFormat: encodeURIComponent("A4/letter"),
          currDate: encodeURIComponent(now().toISOString().replace(/\D/g, "").slice(0, 14)),
        };
      }),
      { approval: false },
    ),
  ],
);
