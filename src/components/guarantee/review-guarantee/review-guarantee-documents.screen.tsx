/*
 * Sets up the review of document changes for one guarantee, by giving the shared documents review
 * a title and a function that turns the id into identifying rows. The applicant is read after the
 * guarantee, as the party id comes from it.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchLinkedParty } from "@/records/parties";
import { nls as details } from "@/resources/nls/lc-details";
import { documentsReview } from "../../trade-finance/documents-review";
import { nls as commitment } from "../bank-guarantee-commitment.texts";
import { fetchGuarantee } from "../model";
import { nls } from "../view-bank-guarantee.texts";

export default documentsReview(nls.labels.docForGuarantee, async (id) => {
  const { partyId, beneName, contractAmount } = await fetchGuarantee(id);
  // If this gives no applicant, the row below shows the party id instead of the name.
  const applicant = await unlessFailed(() => fetchLinkedParty(partyId.value!));
  return [
    { label: nls.labels.guaranteeNo, value: id, main: true },
    { label: details.labels.applicantName, value: applicant?.personalDetails.fullName ?? partyId },
    { label: details.labels.beneficiaryName, value: beneName },
    { label: commitment.labels.guaranteeAmount, value: contractAmount },
  ];
});
