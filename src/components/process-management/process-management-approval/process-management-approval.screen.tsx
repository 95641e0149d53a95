/*
 * Shows approvers a whole application as it was sent. The contents arrive with the parameters, but
 * the segments that present them have to be found first, which takes a request for loans, so the
 * review waits for `partsOf`. Whether there is a `requestType` distinguishes loans from
 * facilities, for the segments and for the transaction's name alike.
 */
import { reading } from "@/base-models/calls/reading";
import { segments } from "@/components/credit-facility/apply";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { SegmentSummary } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { FacilityApplication } from "@/records/credit-applications";
import { storedApplication } from "../followed";
import { applyingForLoan, type LoanType } from "../loan-products";
import { products } from "../segment-container/products";
import { labelled } from "../segment-container/view-model";

/** An application as its maker has sent it. */
export interface Stored extends FacilityApplication {
  /** The kind of loan. Missing if the application is for a facility. */
  requestType?: LoanType;
}

async function partsOf(stored: Stored) {
  const { requestType, facilityDetailsModel } = stored;
  // A loan's segments and documents depend on what the bank defines for its type. Those of
  // facilities are fixed lists, so this branch needs no request and has no data to add.
  const { dataSegments, data } = requestType
    ? await applyingForLoan(requestType)
    : { dataSegments: facilityDetailsModel?.amendment ? segments.amendment : segments.newFacility, data: {} };
  return { segments: labelled(dataSegments), application: storedApplication(stored, data) };
}

/**
 * Makes the same distinctions as `partsOf`, in the same order, so that the name fits the segments.
 * A `TermLoan` is named as a loan, whereas without a `requestType` the amendment decides between
 * the two facility products.
 */
const nameOf = ({ requestType, facilityDetailsModel }: Stored) =>
  products[requestType ? "loan" : facilityDetailsModel?.amendment ? "facilityAmend" : "facility"].name;

/** Shows an application for credit to its approvers. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: Stored }>) => viewModel({ data, parts: reading(() => partsOf(data)) }),
  ({ data, parts }) => (
    <Loaded reading={parts}>
      {(known) => (
        <Review rows={[]} transactionName={nameOf(data)}>
          <SegmentSummary whole {...known} />
        </Review>
      )}
    </Loaded>
  ),
  { reads: "parts" },
);
