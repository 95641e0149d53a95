/*
 * Reads what the details page needs beyond the application's summary: the ID of the application
 * form, and a card's offer, postal address and branch names. `fetchCard` starts its reads together
 * and merges the results into one `CardDetails`. The form and the postal address are optional, so
 * their reads are wrapped in `unlessFailed`; a rejected read of the offer or a branch rejects the
 * card's details as a whole.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { localCurrency } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { limitsOf } from "@/components/origination/card-balance-transfer/transfer";
import { feeOf } from "@/components/origination/card-fees-charges/fee";
import type { ApplicantAddress, ApplicationSummary, TrackedKeys } from "@/records/applications";
import { findBranch } from "@/records/branches";
import { fetchPartyAddresses } from "@/records/parties";
import { fetchOfferDetails } from "@/records/products";
import type { Tracked } from "../tracked";

/** Reads the ID of the application form, a document that contains the whole application. Empty if the bank has none. */
export async function fetchForm({ submissionId, applicationId, productSubClass }: Tracked): Promise<string> {
  // For this subclass, the result is empty without any call.
  if (productSubClass === "PAYDAY") return "";
  const form: Promise<{ applicationDocumentDTO?: { id?: string; documentReferenceNo?: Identifier } }> = baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/applicationform", showMessage: false },
    { submissionId, applicationId } satisfies TrackedKeys,
  );
  const { id, documentReferenceNo } = (await unlessFailed(() => form))?.applicationDocumentDTO ?? {};
  // The ID counts only together with a document reference. With an ID but no reference, the result
  // is empty and the page shows no download button.
  return (id && documentReferenceNo?.value) || "";
}

/** Reads the primary applicant's postal address. */
async function fetchPostalAddress({ coApplicants = [] }: ApplicationSummary): Promise<ApplicantAddress | undefined> {
  const primary = coApplicants.find(({ applicantRelationshipType }) => applicantRelationshipType === "APPLICANT");
  if (!primary) return undefined;
  const addresses = await fetchPartyAddresses<ApplicantAddress>(primary.applicantId.value, { showMessage: false });
  // If there are several postal addresses, the last in the list wins: of postal A, another type,
  // and postal B, it returns B.
  return addresses.findLast(({ type }) => type === "PST")?.postalAddress;
}

/**
 * Looks up the branch only if something is collected there. Other modes resolve to `undefined`
 * without a call.
 */
const fetchBranchName = async (mode?: string, code?: string): Promise<string | undefined> =>
  mode === "BRANCH" ? (await findBranch(code))?.branchName : undefined;

/**
 * All fields are optional, because products other than cards use an empty object.
 */
export interface CardDetails {
  name?: string;
  type?: string;
  fee?: string | Amount;
  /** True if balances can be transferred to it from other cards. */
  takesBalances?: boolean;
  postalAddress?: ApplicantAddress;
  cardBranch?: string;
  pinBranch?: string;
}

/** Reads the details of a card that the application's summary doesn't contain. */
export async function fetchCard({ summary }: Tracked): Promise<CardDetails> {
  // The defaults let the reads below work on a summary without a card or its account.
  const { offerId = "", creditCardAccount: account = {} } = summary.creditCardSummaryResponse ?? {};
  const [offer, postalAddress, cardBranch, pinBranch] = await Promise.all([
    fetchOfferDetails(offerId, "CREDIT_CARD"),
    unlessFailed(() => fetchPostalAddress(summary)),
    fetchBranchName(account.cardDeliveryMode, account.cardDeliveryBranch),
    fetchBranchName(account.pinDeliveryMode, account.pinDeliveryBranch),
  ]);
  const { cardOfferDetails: terms } = offer.offerAdditionalDetails ?? {};
  return {
    name: terms?.name,
    type: terms?.standardFeature?.creditCardOfferType,
    fee: feeOf(terms, offer.applicationFees, localCurrency()),
    takesBalances: limitsOf(terms).count > 0,
    postalAddress,
    cardBranch,
    pinBranch,
  };
}
