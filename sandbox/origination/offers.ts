import { offers, toldOf } from "../products/data/product-catalogue";
import { refuse } from "../server/refusal";
import { get, post } from "../server/resource";
import { offersFor } from "./data/loan-offers";
import { checkPrimary, ofSubmission, type Submission, submissionOf } from "./data/submissions";

const address = "submissions/{submissionId}/products/{productGroupSerialNumber}";

/** What the bank offers for this application. Of accounts, deposits and cards, the catalogue's offers stand. */
const offersOf = (submission: Submission): { offerId: string; offerName: string }[] =>
  submission.productClass === "LOANS"
    ? offersFor(submission)
    : offers.filter(({ groupId }) => groupId === submission.productGroupCode).map(toldOf);

function submissionWith(visit: Parameters<typeof submissionOf>[0], id: string, serialNumber: string): Submission {
  const submission = submissionOf(visit, id);
  return submission.productGroupSerialNumber === serialNumber
    ? submission
    : refuse("PERN_COM_0404", `There is no record "${serialNumber}".`, 404);
}

export default ofSubmission([
  get(`${address}/offers`, ({ submissionId, productGroupSerialNumber, visit }) => ({
    offerDetails: offersOf(submissionWith(visit, submissionId, productGroupSerialNumber)),
  })),
  get(`${address}/selectedOffer`, ({ submissionId, productGroupSerialNumber, visit }) => {
    const submission = submissionWith(visit, submissionId, productGroupSerialNumber);
    return { offerDetails: offersOf(submission).filter(({ offerId }) => offerId === submission.offerId) };
  }),
  post(`${address}/selectedOffer`, { offerId: "text" }, ({ submissionId, productGroupSerialNumber, visit, body: { offerId } }) => {
    const submission = submissionWith(visit, submissionId, productGroupSerialNumber);
    checkPrimary(submission, visit);
    if (!offersOf(submission).some((offer) => offer.offerId === offerId))
      refuse("PERN_OFF_0001", "This offer isn't made for what was applied for.");
    submission.offerId = offerId;
  }),
]);
