/*
 * Lets applicants read and choose how the first payment into a new account is made. The card
 * formats are open to anyone, while the other two resources work on one submission and keep a
 * funding record per applicant under "accountFunding". The POST runs its checks in order and
 * stores the record last, so a refusal leaves the earlier choice in place. Later steps use values
 * that earlier ones have tested, which relies on `refuse` not returning.
 */
import { accountOf } from "../data/accounts";
import { identifier } from "../data/parties";
import { now } from "../server/clock";
import { refuse, say } from "../server/refusal";
import { by, get, post } from "../server/resource";
import { oneOf } from "../server/shape";
import { checkFunds, type Funding } from "./data/funding";
import { savingsTermsOf } from "./data/openings";
import { applicantOf, keepRecords, ofSubmission, recordsOf, submissionOf } from "./data/submissions";

/**
 * Clients receive `groups` as a pattern, and checkCard tests card numbers against the same text: a
 * 9 stands for one digit, and hyphens are taken out first.
 */
const format = (code: string, description: string, groups: string) => ({ code, description, format: { code: groups, value: 4 } });

/** How the numbers of each kind of card are written. */
const cardFormats = [
  { type: "debit", data: [format("MAESTRO", "Maestro", "9999-9999-9999-9999"), format("VISA", "Visa", "9999-9999-9999-9999")] },
  { type: "credit", data: [format("VISA", "Visa", "9999-9999-9999-9999"), format("AMEX", "American Express", "9999-999999-99999")] },
];

const address = "submissions/{submissionId}/applicants/{applicantId}/accountFunding";

/** Resources for choosing how a new account gets its first money. */
export default [
  by("anyone", get("cardFormats", { enumRepresentations: cardFormats })),
  ofSubmission([
    get(address, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      return { accountFunding: recordsOf<Funding>(submission, "accountFunding", applicantOf(submission, applicantId)) };
    }),
    post(
      address,
      {
        fundingType: oneOf("DDAO", "COLL", "CARD_CREDIT", "CARD_DEBIT", "LATER"),
        "selectedLinkedAccount?": { id: "id" },
        "tdRequirements?": { simulationId: "text" },
        "savingsAccountConfiguration?": {
          settlementMode: {
            txnAmount: "amount",
            "cardDetails?": {
              cardType: "text",
              cardName: "text",
              aanNumber: "text",
              expiryMonth: "number",
              expiryYear: "number",
              cvv: "text",
            },
          },
        },
      },
      ({ submissionId, applicantId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        const { fundingType, selectedLinkedAccount, savingsAccountConfiguration } = body;
        const { txnAmount, cardDetails } = savingsAccountConfiguration?.settlementMode ?? {};
        if (fundingType === "LATER" && submission.productClass === "TERM_DEPOSITS")
          refuse("PERN_FUN_0008", "A deposit opens with the amount paid in.");
        // A missing amount becomes NaN, which isn't above 0, so this refuses a missing payment as
        // well as zero. The `!` on txnAmount below depends on it.
        if (fundingType !== "LATER" && !(Number(txnAmount?.amount) > 0)) refuse("PERN_FUN_0001", "The first payment needs an amount.");
        const { minimumInitialDepositAmount: least } = savingsTermsOf(submission);
        // The amounts are compared only in the same currency. With a minimum of 500, a payment of
        // 499 is refused and 500 passes.
        if (fundingType !== "LATER" && least?.currency === txnAmount!.currency && txnAmount!.amount < least.amount)
          refuse("PERN_FUN_0007", say`The first payment must be at least ${least.currency} ${least.amount}.`);
        if (fundingType === "DDAO") {
          const user = visit.session?.user ?? refuse("PERN_FUN_0002", "Only customers can pay from accounts.");
          accountOf(user, selectedLinkedAccount?.id.value ?? "", "CSA");
          // The new choice is passed in because the records still hold the earlier one at this
          // point.
          checkFunds(submission, { fundingType, selectedLinkedAccount, txnAmount });
        }
        if (fundingType === "COLL" && !selectedLinkedAccount) refuse("PERN_FUN_0003", "Which account should it come from?");
        const kind = { CARD_CREDIT: "credit", CARD_DEBIT: "debit" }[fundingType as string];
        const before = recordsOf<Funding>(submission, "accountFunding", applicantOf(submission, applicantId));
        // A stored card carries over only within the same funding type. After a switch from
        // CARD_DEBIT to CARD_CREDIT there is no kept card, so checkCard runs even without details
        // and then refuses.
        const keptCard = before?.fundingType === fundingType ? before.cardDetails : undefined;
        if (kind && (cardDetails || !keptCard)) checkCard(kind, cardDetails);
        // The expiry date and CVV serve the check above and stay out of the record. LATER stores
        // neither an account nor an amount.
        const funding: Funding = {
          fundingType,
          tdRequirements: body.tdRequirements,
          ...(fundingType !== "LATER" && { selectedLinkedAccount, txnAmount }),
          ...(kind && {
            cardDetails: cardDetails
              ? { cardType: cardDetails.cardType, aanNumber: identifier(cardDetails.aanNumber).displayValue }
              : keptCard, // no new card details: the previous card stays
          }),
        };
        keepRecords(submission, "accountFunding", funding, applicantOf(submission, applicantId));
      },
    ),
  ]),
];

function checkCard(kind: string, card?: { cardType: string; aanNumber: string; expiryMonth: number; expiryYear: number; cvv: string }) {
  // The card type has to be listed for this kind. AMEX has a format under credit but none under
  // debit, so a debit card of that type is refused.
  const format = cardFormats.find(({ type }) => type === kind)!.data.find(({ code }) => code === card?.cardType)?.format.code;
  if (!card || !format) return refuse("PERN_FUN_0004", "The bank doesn't accept this type of card.");
  // The AMEX pattern 9999-999999-99999 turns into a test for exactly 15 digits, so a number sent
  // with hyphens fails.
  if (!new RegExp(`^${format.replaceAll("-", "").replaceAll("9", "\\d")}$`).test(card.aanNumber) || !/^\d{3,4}$/.test(card.cvv))
    refuse("PERN_FUN_0005", "This card number isn't valid.");
  const today = now();
  // Both sides count months, but getMonth() starts at 0, so a card stays valid through its expiry
  // month. In March 2030 the right side is 2030 * 12 + 2 = 24362: a card for 3/2030 gives 24363
  // and passes, one for 2/2030 gives 24362 and is refused.
  if (card.expiryYear * 12 + card.expiryMonth <= today.getFullYear() * 12 + today.getMonth())
    refuse("PERN_FUN_0006", "This card has expired.");
}
