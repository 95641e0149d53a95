/*
 * Takes a visitor from a mobile number to an open wallet, with progress kept per session in the
 * sign-up map. The steps build on each other: send and confirm a code for the mobile number, send
 * and confirm one for the e-mail address, then register. Registration checks both confirmations
 * itself and doesn't rely on the pages having kept that order. The visitor's user and customer
 * records are created only in that last step.
 */
import { openKey } from "../data/parties";
import { users } from "../data/users";
import { walletAt } from "../data/wallets";
import { digits } from "../server/digits";
import { checkCode, resendCode, sendCode } from "../server/factor";
import { properties } from "../server/lookup";
import { refuse } from "../server/refusal";
import { by, patch, post, put } from "../server/resource";
import type { Visit } from "../server/session";
import { isToken } from "../server/token";
import { open, signUpOf, signUps } from "./data/sign-ups";

const address = "wallets/registration/securityCode/mobile";
const email = "wallets/registration/securityCode/email";

/**
 * Fails in two ways: without a sign-up, the visitor is asked for the mobile number, and without an
 * e-mail address, for that address.
 */
const emailOf = (visit: Visit) => signUpOf(visit).email ?? refuse("PERN_WLT_0025", "Please enter a valid Email");

/**
 * Runs when the code is sent and again at registration, because someone else may have taken the
 * address in between. Callers pass it in lower case, as user names are compared exactly.
 */
function checkFree(emailId: string): void {
  if (!/^\S+@\S+\.\S+$/.test(emailId)) refuse("PERN_WLT_0025", "Please enter a valid Email");
  if (walletAt(emailId) || users.some(({ userName }) => userName === emailId))
    refuse("PERN_WLT_0026", "This email address is already registered. Please log in, or use another one.");
}

/** Opens wallets for people who have no account yet. */
export default [
  properties("WalletConfiguration", { WALLET_USER_ID_TYPE: "EMAIL" }),
  by("visitor", [
    post(address, { mobileNumber: "text" }, ({ visit, body: { mobileNumber } }) => {
      // Exactly ten digits, so a country prefix or spaces are refused.
      if (!/^\d{10}$/.test(mobileNumber)) refuse("PERN_WLT_0021", "Please provide valid mobile number");
      if (walletAt(mobileNumber)) refuse("PERN_WLT_0022", "A wallet with this mobile number already exists. Please log in.");
      const reference = sendCode(mobileNumber, "Wallet sign-up, SMS", digits(10));
      // Replaces the session's whole entry. Entering a number again therefore drops the earlier
      // confirmation and e-mail address, and a confirmation can't carry over to another number.
      signUps.set(visit.session!.id, { reference, mobileNumber, confirmed: false });
    }),
    put(address, { "mobileNumber?": "text" }, ({ visit }) => resendCode(signUpOf(visit).reference)),
    put(`${address}/authentication`, { "mobileNumber?": "text" }, ({ visit, headers }) => {
      const signUp = signUpOf(visit);
      // A wrong code is reported in the answer, not refused. It also takes back an earlier
      // confirmation, since the result is stored either way.
      signUp.confirmed = isToken(signUp.reference, headers);
      return { tokenValid: signUp.confirmed };
    }),
    post(email, { emailId: "text" }, ({ visit, body }) => {
      const signUp = signUpOf(visit);
      const emailId = body.emailId.toLowerCase();
      checkFree(emailId);
      // A new address starts unconfirmed, so a code entered for the previous one doesn't count for
      // it.
      signUp.email = { emailId, reference: sendCode(emailId, "Wallet sign-up, e-mail", digits(10)), confirmed: false };
    }),
    patch(email, ({ visit }) => resendCode(emailOf(visit).reference)),
    put(`${email}/authentication`, ({ visit, headers }) => {
      const sent = emailOf(visit);
      // Its result isn't used, so a wrong code has to throw here to keep the address from being
      // marked as confirmed.
      checkCode(sent.reference, headers.get("TOKEN_ID"));
      sent.confirmed = true;
    }),
    post(
      "wallets/registration",
      {
        partyOnBoardingDTO: {
          individualDTO: {
            firstName: "text",
            lastName: "text",
            birthDate: "text",
            "salutation?": "text",
            gender: "text",
            "isMarketingConsent?": "flag",
          },
        },
        walletDTO: { emailId: "text" },
        credentialsDTO: { username: "text", password: "secret" },
      },
      ({ visit, body: { partyOnBoardingDTO, walletDTO, credentialsDTO } }) => {
        const signUp = signUpOf(visit);
        if (!signUp.confirmed) refuse("PERN_WLT_0023", "Please enter the code we sent to your mobile number first.");
        if (signUp.walletId) refuse("PERN_WLT_0024", "Your wallet is already open. Please log in.");
        const emailId = walletDTO.emailId.toLowerCase();
        // Compares both values as they were sent, before lower case is applied, so they must match
        // in case as well.
        if (credentialsDTO.username !== walletDTO.emailId) refuse("PERN_WLT_0025", "Please enter a valid Email");
        checkFree(emailId);
        // Covers three cases: no address was entered, a different one was confirmed, or the code
        // is still outstanding.
        if (signUp.email?.emailId !== emailId || !signUp.email.confirmed)
          refuse("PERN_WLT_0028", "Please enter the code we sent to your email address first.");
        const { birthDate, ...person } = partyOnBoardingDTO.individualDTO;
        // The date arrives as fourteen digits ending in six zeros: "19900517000000" becomes
        // "1990-05-17".
        const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)000000$/.exec(birthDate) ?? refuse("PERN_WLT_0027", "Please enter Date of Birth");
        const { walletId } = open(signUp, { ...person, birthDate: `${year}-${month}-${day}`, emailId }, credentialsDTO.password);
        // Set only after opening has succeeded, so a failed attempt can be repeated, while a
        // second registration in this sign-up is refused.
        signUp.walletId = walletId;
        return { registrationId: signUp.reference, walletId: openKey(walletId) };
      },
    ),
  ]),
];
