import type { Amount } from "@/records/values";
import { nls as details } from "@/resources/nls/lc-details";
import { documentsReview } from "../../trade-finance/documents-review";
import { nls as commitment } from "../bank-guarantee-commitment.texts";
import { nls } from "../view-bank-guarantee.texts";

interface Contract {
  contractId: string;
  applicantName: string;
  beneName: string;
  contractAmount: Amount;
}

export default documentsReview<Contract>(nls.labels.docForGuarantee, ({ contractId, applicantName, beneName, contractAmount }) => [
  { label: nls.labels.guaranteeNo, value: contractId, main: true },
  { label: details.labels.applicantName, value: applicantName },
  { label: details.labels.beneficiaryName, value: beneName },
  { label: commitment.labels.guaranteeAmount, value: contractAmount },
]);
