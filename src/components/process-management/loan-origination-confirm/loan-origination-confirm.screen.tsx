/*
 * Configures the shared confirmation page of credit applications for loans. It takes the loan type
 * from the container of the application that was sent, both to name the product and to start
 * another application of that type.
 */
import { originationConfirm } from "@/components/credit-facility/origination-confirm";
import { applyingForLoan, type LoanType, productCodes } from "../loan-products";
import type { SegmentContainer } from "../segment-container/view-model";
import { nls } from "./texts";

/**
 * `applyingForLoan` stores the loan type, not a readable name, as `productName`.
 */
const typeOf = ({ productData }: SegmentContainer) => productData.data.productName as LoanType;

/** Shows the outcome of an application for a loan. */
export default originationConfirm({
  // Goes from the type to the code to the name: `EquipmentFinancingLoan` gives `EQLN` and then
  // “Equipment Loan”. A type without a code falls back to the general heading.
  name: (container) => nls.productName[productCodes[typeOf(container)]] ?? nls.header,
  number: nls.applicationNumber,
  tracker: nls.goToApplicationTracker,
  again: nls.newLoanApplication,
  // Passes no draft, so nothing from the previous application is carried over.
  onAgain: async (dashboard, container) => dashboard.loadComponent("segment-container", await applyingForLoan(typeOf(container))),
});
