/*
 * Serves amendments of letters of credit to corporate users, in two directions. For imports, the
 * company posts the new terms, which are checked against the letter and then kept. For exports, it
 * lists the amendments, opens one that is still unanswered, and accepts or rejects it. Only an
 * acceptance changes the letter here, through `carryOut`. Each handler finds the letter through
 * `letterOf` or `ownOf` with the user, so the amendments are reached by way of the user's own
 * letters.
 */
import type { BillingDraft, LetterOfCreditAmendment, ShipmentDetails } from "@/records/trade-finance";
import type { User } from "../data/users";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, task } from "../server/resource";
import { listOf, oneOf, recordOf } from "../server/shape";
import { type Asked, carryOut, checkAmendment, checkDrawn, keepAmendment, letterAt } from "./data/amendments";
import { termsOf } from "./data/contract-resources";
import { letterOf, ownOf } from "./data/contract-rules";
import { amendments, letters } from "./data/contracts";
import { documentShape, goodsShape } from "./letters-of-credit";

/**
 * A key that ends in a question mark may be left out. Only the version, the new amount and the new
 * expiry date have to be sent.
 */
const takes = {
  "lcId?": "text",
  versionNo: "number",
  "counterPartyName?": "text",
  newAmount: "amount",
  newExpiryDate: "date",
  "narrative?": "text",
  "toleranceAbove?": "number",
  "toleranceUnder?": "number",
  "confirmationInstruction?": "text",
  "requestedConfirmationParty?": "text",
  "requestedConfirmationPartyDetails?": "record",
  "advisingThroughBankCode?": "text",
  "confirmingBankCode?": "text",
  "draftsRequired?": "flag",
  "billingDrafts?": listOf(recordOf<BillingDraft>("amount")),
  "shipmentDetails?": recordOf<ShipmentDetails>(),
  "goods?": listOf(goodsShape),
  "document?": listOf(documentShape),
  "chargesBorneBy?": "text",
  "chargingAccountId?": "id",
  "chargesFromBeneficiary?": "text",
} as const;

/**
 * The search is narrowed to this letter's amendments first, so the ID of an amendment to another
 * letter is refused.
 */
const amendmentOf = (user: User, lcId: string, amendmentId: string): LetterOfCreditAmendment => {
  const { id } = letterOf(user, lcId);
  return findOrRefuse(
    amendments.filter((amendment) => amendment.lcId === id),
    amendmentId,
  );
};

/** Amendments that a company requests for its imports, and its answers to amendments of its exports. */
export default by(
  ["CORP"],
  [
    get("letterofcredits/{lcId}?versionNo={versionNo}", ({ user, lcId, versionNo }) => ({
      letterOfCredit: termsOf(letterAt(user, lcId, Number(versionNo))),
    })),
    // Only available while the bank waits for the customer's answer.
    get(
      "letterofcredits/{lcId}/amendments/{amendmentId}?amendStatus=UNCONFIRMED&authStatus=UNAUTHORIZED",
      ({ user, lcId, amendmentId }) => {
        const amendment = amendmentOf(user, lcId, amendmentId);
        if (amendment.customerAcceptanceStatus) refuse("PERN_TFA_0019", "This amendment has already been answered.", 404);
        return { letterOfCreditAmendment: amendment };
      },
    ),
    // Amendments of the company's exports by other banks. They only take effect if the customer accepts them.
    get("letterofcredits/amendments", ({ user }) => {
      // An amendment only knows its letter's ID, so the type and the owner have to be looked up on
      // the letters. A company without exports gets an empty list.
      const exports = ownOf(user, letters).filter(({ lcType }) => lcType === "Export");
      return { letterOfCreditAmendments: amendments.filter(({ lcId }) => exports.some(({ id }) => id === lcId)) };
    }),
    task(
      "TF_N_ALC",
      "Initiate Import LC Amendment",
      post("letterofcredits/{lcId}/amendments", takes, ({ user, lcId, body }) => {
        const letter = letterOf(user, lcId);
        const amendment = body as unknown as Asked;
        // This has to come before `keepAmendment`, so that a refused amendment leaves no record
        // behind.
        checkAmendment(letter, amendment);
        // The letter's counterparty is set after the spread and so replaces any name in the body.
        const { id, counterPartyName } = keepAmendment(letter, { ...amendment, counterPartyName: letter.counterPartyName });
        return { letterOfCreditAmendment: { id, lcId, counterPartyName } };
      }),
      {
        single: true,
        // The name is taken from the letter here too, because the body may lack it.
        lists: ({ user, lcId, body }) => ({ amount: body.newAmount, creditAccountName: letterOf(user as User, lcId).counterPartyName }),
      },
    ),
    task(
      "TF_N_ALC",
      "Customer Acceptance",
      post(
        "letterofcredits/{lcId}/amendments/{amendmentId}/acceptance",
        { customerAcceptanceStatus: oneOf("ACCEPT", "REJECT"), "counterPartyName?": "text", "newAmount?": "amount" },
        ({ user, lcId, amendmentId, body: { customerAcceptanceStatus } }) => {
          const letter = letterOf(user, lcId);
          const amendment = amendmentOf(user, lcId, amendmentId);
          if (letter.lcType !== "Export") refuse("PERN_TFA_0017", "Only amendments of exports are accepted or rejected.");
          if (amendment.customerAcceptanceStatus) refuse("PERN_TFA_0018", "This amendment has already been answered.");
          // The amount comes from the kept amendment, while a `newAmount` in the body isn't read.
          // The check runs before the answer is recorded, so after a refusal the customer can
          // still answer. Rejecting needs no check, as it leaves the letter's amount alone.
          if (customerAcceptanceStatus === "ACCEPT") checkDrawn(letter, amendment.newAmount);
          amendment.customerAcceptanceStatus = customerAcceptanceStatus;
          if (customerAcceptanceStatus === "ACCEPT") carryOut(letter, amendment);
        },
      ),
      {
        single: true,
        // The answer itself needn't contain an amount or a name, so both are looked up on the
        // amendment.
        lists: ({ user, lcId, amendmentId }) => {
          const { newAmount, counterPartyName } = amendmentOf(user as User, lcId, amendmentId);
          return { amount: newAmount, creditAccountName: counterPartyName };
        },
      },
    ),
  ],
);
