/*
 * Helps visitors who can't sign in to recover their user ID or password, or to unlock their
 * access. Most of these take two requests: the first compares the details with the records and
 * registers a purpose, and the second finds that registration, makes the change and removes it.
 * Recovering a user ID by mobile number works without a registration, so its details are compared
 * both times.
 */
import { type Account, accountsOf } from "../data/accounts";
import { takeReader } from "../data/captchas";
import { debitCards, isBlocked, keyOf } from "../data/cards";
import { identifier, numberOf } from "../data/parties";
import { keptOf, recordOf } from "../data/user-records";
import { type User, users } from "../data/users";
import { renewPassword } from "../security/data/password-policies";
import { plain, readingSecrets } from "../server/encryption";
import { askForCode } from "../server/factor";
import { barred } from "../server/gate";
import { unlock } from "../server/login";
import { refuse } from "../server/refusal";
import { by, post, put } from "../server/resource";
import type { Visit } from "../server/session";
import { oneOf, type Shaped } from "../server/shape";
import { checkTransaction, conclude, confirmed, register, registrationOf, sendRegistrationCode } from "./data/registrations";

/**
 * The same refusal for every mismatch, so the answer doesn't tell which detail was wrong. It never
 * returns, which is why it can stand after `??`.
 */
const unknown = () => refuse("PERN_REC_0001", "These details don't match our records.");

/** True if this is the user's own mobile number, with the dialling code. The users of a company have different ones. */
const isReachedAt = (user: User, mobileNumber: string): boolean => mobileNumber === `91${recordOf(user).mobileNumber}`;

/**
 * The users of a company share its party ID, so the mobile number narrows them down. The result
 * has at least one user, which callers rely on when they take the first.
 */
function usersOf(partyId: string, mobileNumber: string): User[] {
  const own = users.filter((user) => user.party.id.value === partyId.trim() && isReachedAt(user, mobileNumber));
  return own.length ? own : unknown();
}

const identification = {
  userType: oneOf("RETAIL", "CORP"),
  userId: "text",
  dateOfBirth: "date",
  accountNumber: "secret",
  identificationType: oneOf("PAN", "PASSPORT", "AADHAAR", "DEBITCARD"),
  identificationValue: "secret",
} as const;

/** Finds the user and the account that all details match. Refused if any detail is wrong. */
function identified(given: Shaped<typeof identification>): { user: User; account: Account } {
  // Only the input is put in lower case, so a user name must be stored that way to be found.
  const user = users.find(({ userName }) => userName === given.userId.trim().toLowerCase()) ?? unknown();
  const { party, segment } = user;
  const account = accountsOf(user).find(({ id }) => numberOf(id) === given.accountNumber) ?? unknown();
  // A debit card must belong to the account given above and not be blocked. Other documents belong
  // to the party, so they're compared by type and number, whatever the account.
  const isTheirs =
    given.identificationType === "DEBITCARD"
      ? debitCards.some(
          (card) => card.accountId.value === account.id.value && card.cardNo.value === keyOf(given.identificationValue) && !isBlocked(card),
        )
      : party.identifications.some(({ type, id }) => type === given.identificationType && id === given.identificationValue);
  // Any segment other than `RETAIL` counts as `CORP`: both comparisons are then false and so
  // equal.
  const fits =
    (segment === "RETAIL") === (given.userType === "RETAIL") && party.personalDetails.birthDate === given.dateOfBirth && isTheirs;
  return fits ? { user, account } : unknown();
}

/** Refuses to unlock users whom staff have locked or who have no access. Only a lock after wrong attempts can be removed here. */
function checkOpens(user: User, headers: Headers): void {
  const closed = barred(user, headers);
  // `barred` gives the reason as text, which becomes the message.
  if (closed) refuse("PERN_AUTH_0022", closed);
  if (user.locked && keptOf(user).lockType === "MANUAL")
    refuse("PERN_REC_0002", "The bank has locked your user ID. Please contact your branch.");
}

interface Start {
  userId: string;
  body: Shaped<typeof identification>;
  visit: Visit;
  headers: Headers;
}

/**
 * The first half of unlocking and activating, which work alike. It changes nothing for the user
 * yet, but registers who was identified so that `finish` can go on from there.
 */
function start({ userId, body, visit, headers }: Start) {
  takeReader(visit);
  // The user ID from the path comes last, so it overrides the one in the body.
  const { user } = identified({ ...body, userId });
  // Comes after the identification, so that only someone who knows all the details learns that a
  // user is locked.
  checkOpens(user, headers);
  const { registrationId } = register("unlocking", user.party, { user });
  return { registrationId, mobileNumber: identifier(recordOf(user).mobileNumber) };
}

function finish({ userId, body, headers }: { userId: string; body: { registrationId: string }; headers: Headers }) {
  const registration = registrationOf(body.registrationId, "unlocking");
  const { user } = registration;
  // This also refuses a registration without a user. After it `user` is certain to exist, so the
  // assertions below hold.
  if (user?.userName !== userId.trim().toLowerCase()) unknown();
  // Checked again, because staff may have locked the user since `start`.
  checkOpens(user!, headers);
  // Must stay before `unlock`: if this throws, the user remains locked and the registration can
  // still be used.
  askForCode(user!, "User ID", headers);
  unlock(user!);
  conclude(registration);
}

/**
 * The purpose given to `register` has to be the one that the second request asks for, or the
 * registration isn't found. "forgotten password" also needs the flag that `confirmed` checks,
 * while the other purposes here call `askForCode` in their second request.
 */
export default by("visitor", [
  post("credentials/forgotCredentials", { userId: "text", dateOfBirth: "date" }, ({ body }) => {
    const user = users.find(({ userName }) => userName === body.userId.trim().toLowerCase()) ?? unknown();
    if (user.party.personalDetails.birthDate !== body.dateOfBirth) unknown();
    const registration = register("forgotten password", user.party, { user });
    // The user's own number is passed because the default is the party's, which may differ for the
    // users of a company.
    sendRegistrationCode(registration, recordOf(user).mobileNumber);
    return { registrationId: registration.registrationId };
  }),
  put("credentials/changeCredentials", { userId: "text", newPassword: "text", registrationId: "text" }, ({ body }) => {
    // Refused until the code sent by the first request has been entered.
    const registration = confirmed(body.registrationId, "forgotten password");
    const { user } = registration;
    if (user?.userName !== body.userId.trim().toLowerCase()) unknown();
    renewPassword(
      user!,
      readingSecrets(() => plain(body.newPassword)),
    );
    // Comes last, so that a new password that's refused doesn't use up the registration.
    conclude(registration);
  }),
  /** The bank sends the user ID by e-mail, so it isn't returned. */
  post("credentials/forgotUserId", { emailId: "text", dateOfBirth: "date" }, ({ body }) => {
    const isCustomer = users.some(
      (user) =>
        recordOf(user).emailId.toLowerCase() === body.emailId.trim().toLowerCase() &&
        user.party.personalDetails.birthDate === body.dateOfBirth,
    );
    if (!isCustomer) unknown();
  }),
  post("cz/v1/credentials/validateforgotUserId", { partyId: "text", mobileNumber: "text" }, ({ body, visit }) => {
    takeReader(visit);
    // Called only for its refusal. Nothing is kept for the next request.
    usersOf(body.partyId, body.mobileNumber);
  }),
  post("cz/v1/credentials/forgotUserId", { partyId: "text", mobileNumber: "text" }, ({ body, headers }) => {
    const own = usersOf(body.partyId, body.mobileNumber);
    // One code is enough for all of them, since they were found by the same mobile number.
    askForCode(own[0]!, "Forgotten user ID", headers);
    return { userNames: own.map(({ userName }) => userName) };
  }),
  post("cz/v1/userid/initunlock/{userId}", identification, start),
  post("cz/v1/userid/initactivate/{userId}", identification, start),
  post("cz/v1/userid/unlock/{userId}", { registrationId: "text" }, finish),
  post("cz/v1/userid/activate/{userId}", { registrationId: "text" }, finish),
  post(
    "cz/v1/resetpwd/initiate",
    { ...identification, mobileNumber: "text", "transactionType?": oneOf("D", "C"), "transactionAmount?": "number" },
    ({ body, visit }) => {
      takeReader(visit);
      const { user, account } = identified(body);
      if (!isReachedAt(user, body.mobileNumber)) unknown();
      // A card that belongs to the account is proof enough. With any other document, the customer
      // must also name one of the last five transactions; the two fields are optional only because
      // cards don't need them.
      if (body.identificationType !== "DEBITCARD") checkTransaction(account, body.transactionType, body.transactionAmount);
      const { registrationId } = register("new password", user.party, { user, account });
      // Returns the document only under its own type: for `AADHAAR`, `aadharI` is filled and
      // `dbcardI` is undefined, and for `PAN` both are undefined.
      const documentOf = (type: string) => (body.identificationType === type ? identifier(body.identificationValue) : undefined);
      return { userId: user.userName, regId: registrationId, aadharI: documentOf("AADHAAR"), dbcardI: documentOf("DEBITCARD") };
    },
  ),
  post("cz/v1/resetpwd/reset/{regId}", { regId: "text", pwd: "text" }, ({ regId, body, headers }) => {
    // `confirmed` would refuse here, because a registration starts with that flag false and the
    // first request sends no registration code.
    const registration = registrationOf(regId, "new password");
    const { user } = registration;
    askForCode(user!, "New password", headers);
    renewPassword(
      user!,
      readingSecrets(() => plain(body.pwd)),
    );
    // Removed only once the password has been renewed, so the same registration can't set another
    // one.
    conclude(registration);
  }),
]);
