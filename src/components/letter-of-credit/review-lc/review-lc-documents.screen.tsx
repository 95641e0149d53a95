import type { Amount } from "@/records/values";
import { nls as documents } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { documentsReview } from "../../trade-finance/documents-review";

interface Letter {
  contractId: string;
  applicantName: string;
  beneName: string;
  amount: Amount;
}

export default documentsReview<Letter>(documents.labels.docForLC, ({ contractId, applicantName, beneName, amount }) => [
  { label: nls.labels.lcNo, value: contractId, main: true },
  { label: details.labels.applicantName, value: applicantName },
  { label: details.labels.beneficiaryName, value: beneName },
  { label: details.labels.lcAmount, value: amount },
]);
