/*
 * Builds the review of documents for a letter of credit, with rows that identify the letter. The
 * letter is fetched first, because it holds the id of the party whose name is shown.
 */
import { unlessLate } from "@/base-models/calls/unless-late";
import { fetchLetter } from "@/records/letters-of-credit";
import { fetchLinkedParty } from "@/records/parties";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { documentsReview } from "../../trade-finance/documents-review";

export default documentsReview(documentTexts.labels.docForLC, async (id) => {
  const { partyId, counterPartyName: other, lcType, amount } = await fetchLetter(id);
  // If no party comes back, its id is shown in place of the name, so the rows can still be built.
  const own = (await unlessLate(() => fetchLinkedParty(partyId.value!)))?.personalDetails.fullName ?? partyId;
  // For an import, the own party is the applicant and the counterparty the beneficiary. For any
  // other type, they swap places.
  return [
    { label: nls.labels.lcNo, value: id, main: true },
    { label: details.labels.applicantName, value: lcType === "Import" ? own : other },
    { label: details.labels.beneficiaryName, value: lcType === "Import" ? other : own },
    { label: details.labels.lcAmount, value: amount },
  ];
});
