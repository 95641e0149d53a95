import { step } from "../step";
import { FundingFields, fundingRows } from "./funding-fields";
import { fetchFunding, figuresOf, isTooMuch, newFunding, saveFunding } from "./model";
import { nls } from "./texts";

/** How the purchase of a home or a vehicle is paid for: by the loan, and by the applicant himself. */
export default step({
  resetOn: ({ application: { requirements } }) => [
    requirements?.requestedAmount,
    requirements?.propertyDetails?.purchasePrice,
    requirements?.vehicleDetails?.purchasePrice,
  ],
  initialValues: newFunding,
  read: fetchFunding,
  // The bank can't tell whether somebody has agreed: whoever comes back later isn't held up by it.
  isProposal: true,
  // An offer that is chosen afterwards may have other fees.
  reckoned: ({ table }) => (table && figuresOf(table).contribution?.amount) || 0,
  isComplete: () => false,
  optional: ({ table }) => !!table && !isTooMuch(table),
  submitTitle: nls.submitFundingTable,
  fields: (funding, about) => <FundingFields funding={funding} about={about} />,
  save: saveFunding,
  rows: ({ table }) => (table ? fundingRows(table) : []),
});
