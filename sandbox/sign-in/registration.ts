/*
 * Lets visitors prove that they are customers and then choose or renew their credentials. The
 * first call compares the typed details with the stored accounts, cards and parties, and saves a
 * registration whose ID ties the later calls together. A code then confirms the registration, and
 * a debit card or a known transaction can serve as further proof. Calls that set credentials fetch
 * the registration through `proven` before they change a user. Wrong details end in the same
 * refusal, whichever check fails.
 */
import { type Account, accountNumbered } from "../data/accounts";
import { takeReader } from "../data/captchas";
import { type CreditCard, creditCards, debitCards, expiryOf, isBlocked, isHolder, keyOf, pinOf, proves, secrets } from "../data/cards";
import { policyOf } from "../data/login-policies";
import { type Party, parties } from "../data/parties";
import { users } from "../data/users";
import { renewPassword } from "../security/data/password-policies";
import { plain, readingSecrets } from "../server/encryption";
import { checkCode, resendCode } from "../server/factor";
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { by, get, patch, post, put } from "../server/resource";
import { oneOf, recordOf } from "../server/shape";
import {
  addUser,
  checkTransaction,
  conclude,
  confirmed,
  prove,
  proven,
  register,
  registrationOf,
  sendRegistrationCode,
  userOf,
} from "./data/registrations";

/** Details that customers enter to register. Which ones depends on the type of account, and on how they prove who they are. */
interface Given {
  accountType: string;
  accountNumber: string;
  mobileNumber?: string;
  partyId?: string;
  customerId?: string;
  dateOfBirth?: string;
  firstName?: string;
  lastName?: string;
  emailId?: string;
  creditCardNumber?: string;
  creditCardNameOnCard?: string;
  creditCardCVVNumber?: string;
  /** MM/YY */
  creditCardExpiryDate?: string;
  debitCardNumber?: string;
  debitCardPin?: string;
  transactionType?: "custid" | "debittransaction" | "credittransaction";
  transactionValue?: string;
}

/**
 * Returns nothing because `refuse` throws, so it can stand after `??` where a value is expected.
 * The message doesn't tell which detail was wrong.
 */
const unknown = () => refuse("PERN_REG_0001", "These details don't match our records.");
const partyOf = (id: string) => Object.values(parties).find((party) => party.id.value === id) ?? unknown();

/** Finds the customer of an account or a credit card. Refused if any of the given details is wrong. */
function recognised(given: Given): { party: Party; account?: Account } {
  // An empty account number counts as missing here, so the credit card number is used instead.
  const wanted = plain(given.accountNumber || given.creditCardNumber);
  const works = ({ cardStatus }: CreditCard) => cardStatus === "ACT" || cardStatus === "IAT";
  // This is `false` for other account types and `undefined` if no working card matches. Both make
  // the code below fall back to the account.
  const card = given.accountType === "CCA" && creditCards.find((card) => card.creditCard.value === keyOf(wanted) && works(card));
  const named = accountNumbered(wanted);
  // An account that exists but has another type than the one entered is treated as not found.
  const account = named?.type === given.accountType ? named : undefined;
  const party = partyOf(card ? card.partyId : (account ?? unknown()).partyId.value);
  const { birthDate, email, firstName, fullName, lastName, mobileNumber } = party.personalDetails;
  const typedCard = plain(given.debitCardNumber);
  // Without a typed card number, this picks the first unblocked card of the account, and the PIN
  // is then checked against that one. The IDs are compared as objects, so a copy of an account's
  // ID wouldn't match.
  const debitCard = debitCards.find(
    (card) => card.accountId === account?.id && !isBlocked(card) && (!typedCard || card.cardNo.value === keyOf(typedCard)),
  );
  // Pairs what was typed with what is on record. The mobile number is expected with its country
  // code: one stored as 98… must be entered as 9198….
  const claims: [string | null | undefined, string | undefined][] = [
    [given.mobileNumber, `91${mobileNumber}`],
    [given.dateOfBirth, birthDate],
    [given.partyId, party.id.value],
    [given.customerId, party.id.value],
    [given.firstName, firstName],
    [given.lastName, lastName],
    [given.emailId, email],
    [given.creditCardNameOnCard, fullName],
    [typedCard && keyOf(typedCard), debitCard?.cardNo.value],
  ];
  // Details left empty are skipped. A detail that was entered but has no known counterpart is
  // refused, for example a debit card number for which no card was found above.
  if (claims.some(([text, known]) => text && text.trim().toLowerCase() !== known?.toLowerCase())) unknown();
  const { debitCardPin, creditCardCVVNumber, creditCardExpiryDate } = given;
  if (debitCardPin && !(debitCard && proves(debitCard.cardNo, debitCardPin === pinOf(debitCard)))) unknown();
  // Both the CVV and the expiry date must match. The slash is dropped first, so 09/27 is compared
  // as 0927. A missing date never matches.
  const isHeld = (one: CreditCard) =>
    proves(one.creditCard, creditCardCVVNumber === secrets.cvv && creditCardExpiryDate?.replace("/", "") === expiryOf(one));
  if (creditCardCVVNumber && !(card && isHeld(card))) unknown();
  if (account && given.transactionType && given.transactionType !== "custid")
    checkTransaction(account, given.transactionType === "debittransaction" ? "D" : "C", Number(given.transactionValue));
  return { party, account };
}

const same = { errorCode: "PERN_TPIN_LPWD_SAME", errorMessage: "Your login password and transaction password must differ." };

/**
 * Empty for someone who registered with a credit card, as there is no account whose ID could
 * match.
 */
const cardsOf = (id: string) => debitCards.filter(({ accountId }) => accountId.value === confirmed(id).account?.id.value);

export default [
  enumeration("accountTypes", { CSA: "Current or Savings Account", TRD: "Term Deposit", LON: "Loan", CCA: "Credit Card" }),
  enumeration("transactionType", { D: "Debit", C: "Credit" }),
  by("visitor", [
    post("registration", recordOf<Given>("accountType"), ({ body, visit }) => {
      // Hides the imported `proven` within this handler. It's enough that a PIN or CVV was
      // entered, because `recognised` refuses a wrong one before `register` is reached.
      const proven = !!(body.debitCardPin || body.creditCardCVVNumber);
      if (!proven) takeReader(visit);
      const { party, account } = readingSecrets(() => recognised(body));
      const registration = register("user or password", party, { account, user: userOf(party), proven });
      sendRegistrationCode(registration);
      return { registrationDto: { registrationId: registration.registrationId, username: registration.user?.userName } };
    }),
    put("registration/{registrationId}/authentication", ({ registrationId, headers }) => {
      const registration = registrationOf(registrationId);
      checkCode(registrationId, headers.get("TOKEN_ID"));
      // Set only after `checkCode` has returned, so a code that is refused there leaves the
      // registration unconfirmed.
      registration.confirmed = true;
      return { passwordPolicyDTO: policyOf() };
    }),
    patch("registration/{registrationId}", ({ registrationId }) => resendCode(registrationId)),
    post(
      "registration/{registrationId}/credentials",
      { username: "text", password: "text", registrationId: "text" },
      ({ registrationId, body }) => {
        const registration = proven(registrationId);
        // The same trimmed, lower-case name is compared and then given to `addUser`, so " Asha"
        // and "asha" count as one name.
        const userName = body.username.trim().toLowerCase();
        if (users.some((user) => user.userName === userName))
          refuse("PERN_REG_0004", "This user name is taken. Please choose another one.");
        addUser(
          registration,
          userName,
          readingSecrets(() => plain(body.password)),
        );
      },
    ),
    get("cz/v1/CZRegistration/{registrationId}/debitCardList", ({ registrationId }) => ({
      debitCardList: cardsOf(registrationId).map(({ cardNo }) => cardNo),
    })),
    post(
      "cz/v1/CZRegistration/{registrationId}/verifyDebitCardDtls",
      { debitCardNumber: "text", debitCardExpMonth: "text", debitCardExpYear: "text", debitCardPin: "text" },
      ({ registrationId, body }) =>
        prove(registrationId, () => {
          // Only cards of the registration's own account are searched. Another customer's card
          // gets the same refusal as a wrong PIN.
          const card = cardsOf(registrationId).find(({ cardNo }) => cardNo.value === body.debitCardNumber);
          if (!card || !isHolder(card, body.debitCardPin, `${body.debitCardExpMonth}${body.debitCardExpYear}`)) unknown();
        }),
    ),
    post(
      "cz/v1/CZRegistration/{registrationId}/verifyTxnAmount",
      { partyId: "text", dateOfBirth: "date", drCrAmount: "number", drCrType: oneOf("D", "C") },
      ({ registrationId, body }) =>
        prove(registrationId, ({ party, account }) => {
          if (party.id.value !== body.partyId || party.personalDetails.birthDate !== body.dateOfBirth) unknown();
          // A registration without an account has no transactions to compare with, so it's refused
          // before the amount is checked.
          checkTransaction(account ?? unknown(), body.drCrType, body.drCrAmount);
        }),
    ),
    /** The customer ID becomes the user ID. */
    post(
      "cz/v1/CZRegistration/{registrationId}/credentials",
      { password: "text", "txnPassword?": "text", registrationId: "text" },
      ({ registrationId, body }) => {
        const [password, tpin] = readingSecrets(() => [plain(body.password, "bare"), plain(body.txnPassword, "bare")]);
        // This throws, whereas `resetCredentials` reports the same error inside a normal response.
        if (password === tpin) refuse(same.errorCode, same.errorMessage);
        const registration = proven(registrationId);
        return { username: addUser(registration, registration.party.id.value, password!, tpin).userName };
      },
    ),
    post(
      "cz/v1/CZRegistration/{registrationId}/resetCredentials",
      { password: "text", registrationId: "text" },
      ({ registrationId, body }) => {
        const registration = proven(registrationId);
        const user = registration.user ?? refuse("PERN_REG_0005", "You have no user ID yet. Please register.");
        const password = readingSecrets(() => plain(body.password));
        // Returns before `renewPassword` and `conclude`, so the old password stays and the
        // registration isn't concluded.
        if (password === user.tpin) return { status: { result: "FAILED", message: { type: "ERROR", validationError: [same] } } };
        renewPassword(user, password);
        conclude(registration);
      },
    ),
  ]),
];
