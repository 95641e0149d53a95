/*
 * Handles the extra settings of an account that is being applied for: answers about its use, and
 * each applicant's card preferences. The chosen offer's details decide what is asked and which
 * cards are allowed, and each endpoint reads them through askedBy. Answers are stored per
 * applicant with the submission. A read lays them over the blank form from prepared, so a
 * half-finished application can be continued.
 */
import { offers } from "../products/data/product-catalogue";
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { get, post } from "../server/resource";
import { type Fields, listOf, type Shaped } from "../server/shape";
import { applicantOf, keepRecords, ofSubmission, recordsOf, type Submission, submissionOf } from "./data/submissions";

/** Questions that offers can ask about the use of an account, by question set. */
const questionSets: Record<string, { questionId: string; question: string; answerDataType: "BOOLEAN" | "TEXT" }[]> = {
  ACTIVITY: [
    { questionId: "AP1", question: "Will you take out cash abroad?", answerDataType: "BOOLEAN" },
    { questionId: "AP2", question: "Will your salary be paid into this account?", answerDataType: "BOOLEAN" },
    { questionId: "AP3", question: "What will you mainly use the account for?", answerDataType: "TEXT" },
  ],
};

/**
 * Offers refer to these by id, and only those that an offer lists are shown to its applicants.
 */
const cardFeatures = [
  { debitCardFeatureId: "DCF01", cardType: "VISA", maxLengthToEmboss: 21 },
  { debitCardFeatureId: "DCF02", cardType: "MASTER_CARD", maxLengthToEmboss: 26 },
];

/** Some products ask whether a card, cheques and statements are wanted, others for one of the offer's cards and its design. */
const preference = {
  "debitCardRequired?": "flag",
  "embossName?": "text",
  "cardType?": "text",
  "chequeBookRequired?": "flag",
  "chequeBookLeaves?": "text",
  "statementRequired?": "flag",
  "statementFrequency?": "text",
  "productIdent?": "text",
  "backGroundImg?": "text",
  "documentId?": "id",
  "documentContentRefId?": "id",
} as const satisfies Fields;

/**
 * Both the check on the posted body and the type that prepared returns, so the blank form and the
 * answers have the same structure.
 */
const configuration = {
  accountHolderPreferenceDTO: listOf(preference),
  "activityProfileRequestDTO?": {
    activityProfileDetails: {
      activityProfileQuestionList: listOf({ questionId: "text", question: "text", answerDataType: "text", "answer?": "any" }),
    },
  },
} as const satisfies Fields;

/**
 * The parts of an offer's details that matter here. An offer may have either, both or neither.
 */
interface Asked {
  questionSetDTOs?: { questionSetId: string }[];
  debitCardParameter?: { debitCardFeatureIds: string[] };
}

/**
 * Gives an empty object if no offer has been chosen or the offer has no details, so callers can
 * destructure the result directly.
 */
const askedBy = ({ offerId }: Submission): Asked => offers.find((offer) => offer.offerId === offerId)?.details ?? {};

/**
 * The answers still to be given for the chosen offer: to questions about the use of the account, and the card preferences of each
 * applicant. Undefined if the offer asks for neither.
 */
function prepared(submission: Submission): Partial<Shaped<typeof configuration>> | undefined {
  const { questionSetDTOs, debitCardParameter } = askedBy(submission);
  if (!questionSetDTOs && !debitCardParameter) return undefined;
  // Sets that aren't known add no questions. If the offer names no sets at all, the result is
  // undefined and the whole activity part is left out below.
  const activityProfileQuestionList = questionSetDTOs?.flatMap(({ questionSetId }) => questionSets[questionSetId] ?? []);
  return {
    ...(activityProfileQuestionList && { activityProfileRequestDTO: { activityProfileDetails: { activityProfileQuestionList } } }),
    ...(debitCardParameter && { accountHolderPreferenceDTO: submission.applicants.map(() => ({})) }),
  };
}

/**
 * Contains the applicant, since each one keeps separate answers.
 */
const address = "submissions/{submissionId}/applicants/{applicantId}/accountConfiguration";

export default [
  ofSubmission([
    get(address, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const kept = recordsOf(submission, "accountConfiguration", applicantOf(submission, applicantId));
      // Inside this handler the name means the blank form, not the field rules of the same name
      // above.
      const configuration = prepared(submission);
      // Saved answers come last and so replace the blank parts as a whole. With two applicants and
      // nothing saved, an offer with cards gives two empty preferences. If the offer asks for
      // nothing, accountConfigDTO is undefined even if answers were saved.
      return { savingsHolderConfiguration: kept ?? {}, accountConfigDTO: configuration && { ...configuration, ...kept } };
    }),
    post(address, configuration, ({ submissionId, applicantId, visit, body }) => {
      const submission = submissionOf(visit, submissionId);
      // An offer without cards allows none, so any productIdent is then refused. Preferences that
      // name no card pass.
      const allowed = askedBy(submission).debitCardParameter?.debitCardFeatureIds ?? [];
      if (body.accountHolderPreferenceDTO.some(({ productIdent }) => productIdent && !allowed.includes(productIdent)))
        refuse("PERN_ORG_0016", "This card doesn't come with the account.");
      // Comes after the check, so a refused card leaves the earlier answers in place.
      keepRecords(submission, "accountConfiguration", body, applicantOf(submission, applicantId));
      return { savingsHolderConfiguration: body };
    }),
    get(`${address}/debitCardFeatures`, ({ submissionId, visit }) => {
      // An offer that lists only DCF02 gets the one entry for MASTER_CARD, and an offer without
      // cards gets an empty list.
      const allowed = askedBy(submissionOf(visit, submissionId)).debitCardParameter?.debitCardFeatureIds ?? [];
      return { debitCardFeatureList: cardFeatures.filter(({ debitCardFeatureId }) => allowed.includes(debitCardFeatureId)) };
    }),
  ]),
  enumeration("debitCardDesign", { C5410: "Ocean", C54P4: "Forest", C54P5: "Sunset", C5499: "Plain" }),
];
