import { step } from "../step";
import { FundingFields, fundingRows } from "./funding-fields";
import { fetchFunding, figuresOf, isTooMuch, newFunding, saveFunding } from "./model";
import { nls } from "./texts";

/** How a home or vehicle is paid for: by the loan and by the applicant's own contribution. */
export default step({
  resetOn: ({ application: { requirements } }) => [
    requirements?.requestedAmount,
    requirements?.propertyDetails?.purchasePrice,
    requirements?.vehicleDetails?.purchasePrice,
  ],
  initialValues: newFunding,
  read: fetchFunding,
  // The bank doesn't store whether the applicant has agreed. A saved application must be able to continue without asking again.
  isProposal: true,
  // An offer that is chosen later may have other fees.
  reckoned: ({ table }) => (table && figuresOf(table).contribution?.amount) || 0,
  isComplete: () => false,
  optional: ({ table }) => !!table && !isTooMuch(table),
  submitTitle: nls.submitFundingTable,
  fields: (funding, about) => <FundingFields funding={funding} about={about} />,
  save: saveFunding,
  rows: ({ table }) => (table ? fundingRows(table) : []),
});
