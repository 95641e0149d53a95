/*
 * Stores and returns the parts of a credit card application: the card account, the balances to
 * take over and the add-on cards. The account comes first, because its POST returns the number
 * that both PUTs must repeat as `simulationId`. Changes go through checkPrimary before anything is
 * stored, while reads don't. The rules on limits and counts come from the chosen offer and are
 * applied in ./data/card-applications.
 */
import { enumeration } from "../server/lookup";
import { pick } from "../server/records";
import { get, post, put } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import {
  addOnCardsOf,
  cardAccountOf,
  cardIssuers,
  checkCardAccount,
  keepCardAccount,
  keepHolders,
  keepTransfers,
  transfersOf,
} from "./data/card-applications";
import { deliveryIn, place } from "./data/places";
import { checkStay } from "./data/stays";
import { checkPrimary, ofSubmission, submissionOf } from "./data/submissions";

const address = "submissions/{submissionId}/creditCardApplications";

/** A balance that a card takes over from another. */
export const transferCard = {
  cardIssuerName: "text",
  payeeName: "text",
  cardId: "text",
  balanceTransferAmount: "number",
  currencyCode: "text",
} as const;

/**
 * A `partyId` refers to a holder who is already stored, and keepHolders refuses an unknown one.
 * Holders sent without it get a new key.
 */
const holder = {
  "partyId?": "id",
  submissionId: "text",
  facilityId: "text",
  applicantDTO: {
    facilityId: "text",
    personalInfo: {
      salutation: "text",
      "otherSalutation?": "text",
      firstName: "text",
      "middleName?": "text",
      lastName: "text",
      "suffix?": "text",
      "citizenshipStatus?": "text",
      birthDate: "date",
      citizenship: "text",
      permanentResidence: "flag",
      "residentCountry?": "text",
    },
  },
  "identifications?": listOf({ type: "text", id: "text" }),
  partyAddresses: listOf({
    type: oneOf("RES"),
    status: oneOf("CURRENT", "PAST"),
    postalAddress: place,
    "accomodationType?": "text",
    "stayingSince?": "date",
  }),
} as const;

/** The card account, balance transfers and add-on cards of a credit card application. */
export default [
  enumeration("cardIssuerNames", cardIssuers),
  ofSubmission([
    get(`${address}/account?facilityId={facilityId}`, ({ submissionId, visit }) => ({
      simulationId: cardAccountOf(submissionOf(visit, submissionId))?.simulationId,
    })),
    get(`${address}/supplementaryCard?facilityId={facilityId}`, ({ submissionId, visit }) => {
      // The fields are picked one by one because the stored account holds more than this answer
      // gives, such as the branch addresses that keepCardAccount adds.
      const account = cardAccountOf(submissionOf(visit, submissionId));
      if (!account) return {};
      const card = pick(account, "cardDeliveryMode", "cardDeliveryBranch");
      return { ...card, ...pick(account, "simulationId", "pinDeliveryMode", "pinDeliveryBranch", "statementDeliveryMode") };
    }),
    post(
      `${address}/account`,
      {
        ...deliveryIn("HOME", "BRANCH"),
        facilityId: "text",
        accountTitle: "text",
        offerId: "text",
        currency: "text",
        "simulationId?": "text",
      },
      ({ submissionId, visit, body }) => {
        // The first call may leave out `simulationId` and gets a new one. A later call changes the
        // same account and is refused unless it sends that number. Note that the answer spells it
        // `simulationID`.
        const submission = submissionOf(visit, submissionId);
        checkPrimary(submission, visit);
        return { simulationID: keepCardAccount(submission, body).simulationId };
      },
    ),
    get(`${address}/balanceTransfer`, ({ submissionId, visit }) => {
      // An empty list that was stored still counts as details. The empty object means that no
      // transfers were ever sent.
      const transferCards = transfersOf(submissionOf(visit, submissionId));
      return transferCards ? { balanceTransferDetails: { transferCards } } : {};
    }),
    put(
      `${address}/balanceTransfer`,
      {
        "promoCode?": "text",
        transferCards: listOf(transferCard),
        simulationId: "text",
        offerId: "text",
        facilityId: "text",
      },
      ({ submissionId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        checkPrimary(submission, visit);
        checkCardAccount(submission, body.simulationId);
        // The list replaces the stored one as a whole. If the offer has a limit of 100000 and
        // allows 75 percent, balances of 50000 and 30000 are refused, as 80000 is above 75000;
        // exactly 75000 passes.
        keepTransfers(submission, body.transferCards);
      },
    ),
    get(`${address}/addOnCards`, ({ submissionId, visit }) => ({ addOnCards: addOnCardsOf(submissionOf(visit, submissionId)) })),
    put(
      `${address}/addOnCards`,
      { addOnCards: listOf(holder), simulationId: "text", facilityId: "text" },
      ({ submissionId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        checkPrimary(submission, visit);
        checkCardAccount(submission, body.simulationId);
        // The stays of all holders are checked before keepHolders runs, so one bad address keeps
        // the whole list from being stored.
        for (const { partyAddresses } of body.addOnCards) {
          // A holder without a current address, or without a date for it, skips the check.
          // Otherwise checkStay also learns whether a past address was given.
          const { stayingSince } = partyAddresses.find(({ status }) => status === "CURRENT") ?? {};
          if (stayingSince)
            checkStay(
              stayingSince,
              partyAddresses.some(({ status }) => status === "PAST"),
            );
        }
        // Holders left out of the new list are dropped, so clients have to send those they want to
        // keep, with their `partyId`.
        keepHolders(submission, body.addOnCards);
      },
    ),
  ]),
];
