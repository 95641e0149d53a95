/*
 * Reads and changes the wishes for a card after its application was submitted. Reads find the
 * submission through `found` and changes through `own`, which sets the time limit. Values are
 * checked against the chosen offer and then stored in the submission's records, where issueCards
 * later looks up names, statement delivery and transfers. Storing delivery or membership also
 * calls `proceed`; the other changes don't.
 */
import { contents } from "../data/contents";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put } from "../server/resource";
import type { Visit } from "../server/session";
import { listOf, oneOf } from "../server/shape";
import { transferCard } from "./card-applications";
import { checkDelivery, holdersOf, keepTransfers, termsOf, transfersOf } from "./data/card-applications";
import { deliveryIn } from "./data/places";
import { applicationOf, proceed, unfinishedOf } from "./data/progress";
import { keepRecords, ofSubmission, recordsOf } from "./data/submissions";

const address = "submissions/{submissionId}/applications/{applicationId}";

/**
 * The part that calls on an application have in common, so that `found` and `own` can take a call
 * as a whole.
 */
interface Place {
  submissionId: string;
  applicationId: string;
  visit: Visit;
}

const found = ({ visit, submissionId, applicationId }: Place) => applicationOf(visit, submissionId, applicationId).submission;

/** Changes are possible until the card has been made, on the next day. */
const own = ({ visit, submissionId, applicationId }: Place) => unfinishedOf(visit, submissionId, applicationId);

/**
 * The answer follows the order of this list and skips unknown identifiers: a request for C54P5,
 * C5410 and X1 gives Ocean, then Sunset.
 */
const designs = [
  { contentId: "C5410", title: "Ocean" },
  { contentId: "C54P4", title: "Forest" },
  { contentId: "C54P5", title: "Sunset" },
];

/** An identifier. Its value is empty if there is none. */
const key = { "value?": "text", "displayValue?": "text" } as const;

/**
 * Names just the field that tells whose preferences these are. The rest of the body is stored as
 * it was sent.
 */
interface HolderPreferences {
  partyId: { value?: string };
}

/** Preferences for a card that was applied for: its design, delivery, membership programme and balance transfers. */
export default ofSubmission(
  [
    post(
      "submissions/{submissionId}/creditCardApplications/backGroundContent",
      { backGroundContentIds: listOf("text") },
      ({ body: { backGroundContentIds } }) => ({
        backGroundContentDTOs: designs.filter(({ contentId }) => backGroundContentIds.includes(contentId)),
      }),
    ),
    get(`${address}/cardHolderPreferences`, (call) => ({
      creditCardHolderPreferencesDTO: recordsOf<HolderPreferences[]>(found(call), "cardHolderPreferences") ?? [],
    })),
    put(
      `${address}/cardHolderPreferences`,
      {
        "embossName?": "text",
        userSpecifiedEmbossName: "flag",
        "cardBackgroundId?": "text",
        "companionCardBackgroundId?": "text",
        partyId: key,
        applicantRelationshipType: oneOf("APPLICANT", "ADDON_CARDHOLDER"),
        "documentId?": key,
        "externalReferenceId?": key,
      },
      (call) => {
        const { body } = call;
        const submission = own(call);
        // holdersOf gives add-on holders an `applicantId` like that of applicants, so one search
        // covers both. A party that is neither is refused.
        const holders = [submission.applicants[0]!, ...holdersOf(submission)];
        const holder = findOrRefuse(holders, body.partyId.value ?? "", "applicantId");
        const { standardFeature, pictureCardAllowed } = termsOf(submission);
        // A design has to be in the offer's own list, so an offer without such a list refuses any
        // design.
        if (body.cardBackgroundId && !standardFeature?.backGroundContentId?.includes(body.cardBackgroundId))
          refuse("PERN_CHP_0001", "This card doesn't come in this design.");
        // Clients may send a `documentId` without a value, which means no picture. A real one
        // needs a card that allows pictures and an existing content.
        if (body.documentId?.value) {
          if (!pictureCardAllowed) refuse("PERN_CHP_0002", "You can't have your own picture on this card.");
          findOrRefuse(contents, body.documentId.value, "contentId");
        }
        // Takes out this holder's earlier entry so that there is one per holder. If A and B are
        // stored and A sends again, the list becomes B, A.
        const others = (recordsOf<HolderPreferences[]>(submission, "cardHolderPreferences") ?? []).filter(
          ({ partyId }) => partyId.value !== holder.applicantId.value,
        );
        keepRecords(submission, "cardHolderPreferences", [...others, body]);
      },
    ),
    get(`${address}/deliveryPreferences`, (call) => recordsOf(found(call), "deliveryPreferences") ?? {}),
    put(`${address}/deliveryPreferences`, deliveryIn("HOME", "POSTAL", "BRANCH", "CURRENT_ADDRESS"), (call) => {
      const submission = own(call);
      // Only a part with the mode BRANCH needs a known branch. This has to pass before the record
      // is stored and the application proceeds.
      checkDelivery(call.body);
      // From now on deliveryOf returns this record instead of the card account. The two aren't
      // merged, so a field left out here isn't filled in from the account.
      keepRecords(submission, "deliveryPreferences", call.body);
      proceed(submission);
    }),
    get(`${address}/membership`, (call) => {
      const membershipDetails = recordsOf(found(call), "membership");
      return membershipDetails ? { membershipDetails } : {};
    }),
    put(`${address}/membership`, { "membershipNumber?": "text", membershipName: "text" }, (call) => {
      const submission = own(call);
      // The name must match exactly. A card without a programme has no name to match, so it
      // refuses every membership.
      if (termsOf(submission).affinityProgramName !== call.body.membershipName)
        refuse("PERN_CHP_0003", "This card isn't part of the program.");
      keepRecords(submission, "membership", call.body);
      proceed(submission);
    }),
    get(`${address}/balanceTransfer`, (call) => {
      // These are the same records that the application itself fills, so a change here replaces
      // the transfers sent earlier and meets the same limits.
      const transferCards = transfersOf(found(call));
      return transferCards ? { balanceTransferDetails: { transferCards } } : {};
    }),
    put(`${address}/balanceTransfer`, { transferCards: listOf(transferCard) }, (call) => keepTransfers(own(call), call.body.transferCards)),
  ],
  { afterwards: true },
);
