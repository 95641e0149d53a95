import type { Identifier } from "@/base-models/values";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls as common } from "../bank-cards.texts";
import { nls } from "./texts";

/** Shows an approver that all e-mandates of a card are to be deleted. */
export default reviewScreen<{ cardNumber: Identifier }>(({ cardNumber }) => (
  <Review transactionName={nls.deleteEmandateHeader} rows={[{ label: common.cardNum, value: cardNumber }]}>
    <p>{nls.deleteAll}</p>
  </Review>
));
