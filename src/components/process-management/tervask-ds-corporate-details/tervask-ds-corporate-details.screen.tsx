/*
 * Shows the data of the company that applies, with nothing to fill in. The view model takes the
 * kind of loan from the payload and wraps `fetchCompany` in a reading. `rowsOf` turns the loaded
 * company into rows for both the page and the summary, so the two can't differ.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { addressLines, countryName } from "@/framework/elements/api/places/postal-address";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { contactsOf, fetchLinkedParty, fetchOwnParty, type Party } from "@/records/parties";
import type { LoanApplication } from "../loan-application";
import { nls as listing } from "../loan-application-listing.texts";
import type { LoanType } from "../loan-products";
import { nls } from "./texts";

const texts = nls.corporateDetails;

/** Reads the company that applies: the user's own, or a linked one, about which the bank returns less. */
async function fetchCompany(partyId?: string): Promise<Party> {
  // The own party is needed even if an ID is given, since only its ID tells whether the company is
  // the user's own. If that is "A1", then "A1" or no ID returns it after one call, and "B2" leads
  // to a second one. A failure of the first call fails the whole reading.
  const own = await fetchOwnParty();
  return !partyId || partyId === own.id.value ? own : fetchLinkedParty(partyId);
}

const rowsOf = (company: Party, loan?: LoanType) => {
  const { id, personalDetails, addresses = [] } = company;
  // The birth date of the party record serves as a company's date of incorporation.
  const { fullName, birthDate } = personalDetails;
  // The contact row has room for one number: the mobile one, or the phone number if the mobile one
  // is null or undefined.
  const { email, phone, mobile } = contactsOf(company);
  // Only the first address is shown. Without one this is undefined, and the country and address
  // rows get no value instead of failing.
  const address = addresses[0]?.postalAddress;
  return [
    { label: listing.RequestType, value: loan, options: optionsOf(listing.requestType) },
    { label: texts.partyId, value: id },
    { label: texts.partyName, value: fullName },
    { label: texts.incorporationDate, value: birthDate },
    { label: texts.incorporationCountry, value: address && countryName(address.country) },
    { label: texts.addressDetails, value: address && addressLines(address) },
    { label: texts.contactDetails, value: [mobile ?? phone, email] },
  ];
};

/** Shows the company that applies, and the kind of loan. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<LoanApplication & { requestType?: LoanType }>>) =>
    viewModel({
      loan: rootModel.productData.payload.requestType,
      company: reading(() => fetchCompany(rootModel.productData.payload.partyDemographics?.partyId)),
    }),
  {
    reads: "company",
    fields: ({ company, loan }) => (
      <>
        <p>{texts.corporateDetailsDiscription}</p>
        <Loaded reading={company}>{(known) => <RowSections rows={rowsOf(known, loan)} />}</Loaded>
      </>
    ),
    // There's no `Loaded` around these rows, so they stay empty until the company has arrived.
    rows: ({ company: { value }, loan }) => (value ? rowsOf(value, loan) : []),
  },
);
