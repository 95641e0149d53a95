/*
 * Lets receivers claim money that was sent to their e-mail address or mobile number. They first
 * prove with the security code that a payment is theirs, which notes them as the claimant; the
 * later steps find the claim by that. They then register the address or number as a global payee,
 * choose an account for it, and finally claim the money. The stored claim carries the claimant,
 * the account and the status from one step to the next. While the last step awaits approval, a new
 * verification or choice of account is refused.
 */
import { accountNumbered } from "../data/accounts";
import { priceOf } from "../data/forex";
import { book } from "../data/ledger";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { waitsAt } from "../server/approval";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { newReference } from "../server/reference";
import { refuse } from "../server/refusal";
import { get, patch, post, put, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";
import { type Claim, claims } from "./data/claims";
import { payments } from "./data/payments";

const aliasType = oneOf("EMAIL", "MOBILE", "FACEBOOK", "TWITTER");
/**
 * With three failures noted, even the right code is refused, since 3 >= 3.
 */
const guesses = 3;

interface GlobalPayee {
  uid: string;
  aliasValue: string;
  aliasType: string;
  firstName?: string;
  lastName?: string;
  /**
   * Starts at 1 and rises with each choice of account, so 0 is free to mean that there is no such
   * payee.
   */
  version: number;
}

/** People who can be paid by an e-mail address or mobile number. */
const globalPayees = stored((): GlobalPayee[] => []);

/** Finds an open payment that this user has proved to be theirs. Any other is refused. */
const claimOf = (user: User, paymentId: string): Claim => {
  // Compares the user, not the party: a colleague can read the details through toldOf but can't
  // change or claim anything.
  const claim = claims.find((one) => one.paymentId === paymentId && one.claimant === user);
  if (!claim) return refuse("PERN_CLM_0001", "Enter the payment's security code first.", 403);
  return checkOpen(claim);
};

/** Refuses a payment that was claimed already or has expired. It may have expired while the claim was awaiting approval. */
function checkOpen(claim: Claim): Claim {
  if (claim.status === "CLAIMED") refuse("PERN_CLM_0003", "This payment has already been claimed.");
  // Compares the dates as text, which only gives their order in time if the expiry date is written
  // in the same ISO form.
  return claim.status === "RETURNED" || claim.expiryDate < now().toISOString()
    ? refuse("PERN_CLM_0004", "This payment is no longer valid")
    : claim;
}

/** Refuses changes while a claim awaits approval: its approver must decide on the claimant and the account that they have read. */
function checkUndecided(paymentId: string): void {
  if (waitsAt(`v1/payments/claims/${paymentId}`)) refuse("PERN_CLM_0006", "This payment awaits approval.");
}

/** Returns the details of a payment that the user, or another user of their party, has proved to be theirs. Refused for all others. */
function toldOf({ party }: User, paymentId: string) {
  // Goes by the party, so that a colleague who has to approve the claim can read it. A payment
  // without a claimant matches nobody.
  const claim = claims.find((one) => one.paymentId === paymentId && one.claimant?.party.id.value === party.id.value);
  const { amount, senderName, expiryDate, account } = claim ?? refuse("PERN_CLM_0001", "Enter the payment's security code first.", 403);
  return { claim: { amount, senderName, expiryDate, account } };
}

export default [
  /** Gives the same refusal whichever detail is wrong, and refuses every code after too many wrong ones. */
  post(
    "payments/claims/verification",
    { paymentId: "text", aliasType, aliasValue: "text", securityCode: "text" },
    ({ user, body: { paymentId, aliasType, aliasValue, securityCode } }) => {
      const claim = claims.find((one) => one.paymentId === paymentId);
      const isMeant = claim?.aliasType === aliasType && claim.aliasValue === aliasValue.toLowerCase();
      if (!claim || !isMeant || claim.failures >= guesses || claim.securityCode !== securityCode) {
        // Counts only if the payment and the receiver are right. Otherwise, anyone who knows a
        // payment ID could use up the receiver's attempts.
        if (claim && isMeant) claim.failures++;
        return refuse("PERN_CLM_0002", "These details don't match a payment.");
      }
      // Comes after the code has been checked, so only someone who knows it learns that the
      // payment was claimed or has expired.
      checkOpen(claim);
      checkUndecided(paymentId);
      // Opens the later steps to this user. If someone else verified the payment before, claimOf
      // refuses them from now on.
      claim.claimant = user;
      claim.failures = 0;
      return { amount: claim.amount, senderName: claim.senderName, expiryDate: claim.expiryDate };
    },
  ),
  get("payments/globalPayees/{aliasValue}?aliasType={aliasType}", ({ aliasValue }) => {
    const { version = 0 } = globalPayees.find((payee) => payee.aliasValue === aliasValue) ?? {};
    return { globalPayee: version ? { version, aliasValue } : { version } };
  }),
  post(
    "payments/globalPayees",
    { aliasValue: "text", aliasType, "emailId?": { "value?": "text" }, "firstName?": "text", "lastName?": "text", paymentId: "text" },
    ({ user, body: { paymentId, emailId, ...payee } }) => {
      // The user can only register the address or number of a payment that they have proved to be
      // theirs.
      if (claimOf(user, paymentId).aliasValue !== payee.aliasValue) refuse("PERN_CLM_0002", "These details don't match a payment.");
      const uid = digits(8);
      globalPayees.push({ uid, version: 1, ...payee });
      return { uid, ...payee };
    },
  ),
  put(
    "payments/globalPayees/{aliasValue}",
    {
      aliasValue: "text",
      aliasType,
      partyId: "text",
      payeeType: oneOf("INTERNAL", "DOMESTIC"),
      accountId: "text",
      "bankCode?": "text",
      paymentId: "text",
      "uid?": "text",
      firstName: "text",
    },
    ({ user, aliasValue, headers, body: { partyId, payeeType, accountId, bankCode, paymentId } }) => {
      const claim = claimOf(user, paymentId);
      checkUndecided(paymentId);
      const payee = globalPayees.find((one) => one.aliasValue === aliasValue);
      if (!payee || claim.aliasValue !== aliasValue || partyId !== user.party.id.value)
        return refuse("PERN_CLM_0002", "These details don't match a payment.");
      // The header is text, so the version is turned into text as well. If two requests both send
      // "1", the first raises the version to 2 and the second is refused.
      if (`${payee.version}` !== headers.get("If-Match")) refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
      const named = accountNumbered(accountId);
      // An unknown account number gives undefined and is refused here, like an account of another
      // type or one that isn't active.
      if (payeeType === "INTERNAL" && !(named?.type === "CSA" && named.status === "ACTIVE"))
        refuse("PERN_PAY_0026", "The bank has no such account.");
      if (payeeType === "DOMESTIC" && !bankCode) refuse("PERN_PAY_0021", "The other bank's code is missing.");
      // The account is kept with the claim, not with the global payee, so it only applies to this
      // payment.
      claim.account = { payeeType, accountId, bankCode };
      // Follows all checks, so a refused request leaves the version as it was and can be sent
      // again.
      payee.version++;
    },
  ),
  get("payments/claims/{paymentId}", ({ user, paymentId }) => toldOf(user, paymentId)),
  task(
    "PC_F_CLAIM",
    "Claim Money",
    patch("payments/claims/{paymentId}", ({ user, paymentId }) => {
      const claim = claimOf(user, paymentId);
      // The default is only evaluated if no account was chosen, and then refuses the request.
      const { account = refuse("PERN_CLM_0005", "Please choose first where to receive the money.") } = claim;
      // False for a domestic account: nothing is booked then, and the answer gets a new reference
      // instead of the entry's.
      const to = account.payeeType === "INTERNAL" && accountNumbered(account.accountId);
      const { amount, currency } = claim.amount;
      // Converts into the account's currency: 2,000 at a price of 0.5 are booked as 1,000.
      const entry = to && book(to, amount * priceOf(currency, to.currencyCode), `Claimed from ${claim.senderName}`);
      // Set after the booking, so the claim stays open if that is refused. From here on, checkOpen
      // refuses to pay it out again.
      claim.status = "CLAIMED";
      const payment = payments.find((one) => one.paymentId === paymentId);
      if (payment) payment.status = "COM";
      return { transactionNumber: entry ? entry.key.transactionReferenceNumber : newReference(14) };
    }),
    {
      lists: ({ user, paymentId }) => {
        const { amount, account } = claimOf(user, paymentId);
        // Stays undefined until an account has been chosen.
        return { amount, creditAccountId: account && identifier(account.accountId) };
      },
    },
  ),
];
