/*
 * Books a forex deal in two exchanges with the bank. The entries are first traded for an offer,
 * and from then on only the offer's ID is carried along. The review reads the offer by that ID, so
 * it shows the rate and charges that the bank has set rather than what was typed. Sending the
 * request accepts the offer with the same ID.
 */
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type FollowUp, initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { flow } from "@/framework/elements/api/forms/flow";
import { type DealOffer, pairOf } from "@/records/forex-deals";
import { fetchOwnParty, type Party } from "@/records/parties";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { CutOff } from "../cut-off";
import { bookDeal, fetchOffer, fetchOffered } from "../deals";
import { nls } from "../forex-deal.texts";
import { nls as dealTexts } from "../forex-deals.texts";
import { DealFields, type EnteredDeal, wantedOf } from "./deal-fields";

const texts = nls.forexDeal;

/**
 * Used both above the entry fields and at the end of the review, so that the party looks the same
 * in both.
 */
const partyRows = ({ id, personalDetails }: Party) => [
  { label: texts.partyId, value: id },
  { label: texts.partyName, value: personalDetails.fullName },
];

/**
 * Everything about the deal comes from the offer, including the validity, which the user may not
 * have entered. isConfirmed is only passed on to the cut-off time, which then no longer asks the
 * user to confirm the rate.
 */
const dealRows = ({ offer, party }: { offer: DealOffer; party: Party }, isConfirmed?: boolean): SectionedRows => [
  { label: texts.amount, value: offer.amount, main: true },
  { label: texts.exchangeRate, value: offer.exchangeRate, main: true },
  { heading: texts.transactionDetails },
  { label: texts.currencyCombination, value: pairOf(offer) },
  { label: texts.transType, value: offer.rateType, options: optionsOf(dealTexts.rateType) },
  { label: texts.dealType, value: offer.dealPatternType, options: optionsOf(dealTexts.dealPatternType) },
  { label: texts.validity, value: format(texts.customDays, { noOfDays: offer.validity }) },
  { label: texts.convenienceCharges, value: offer.convenienceCharges },
  { label: dealTexts.settlementAccount, value: offer.settlementAccount },
  { label: texts.confirmationHeader, value: <CutOff until={offer.cutOff} isConfirmed={isConfirmed} /> },
  { heading: texts.partyDetails },
  ...partyRows(party),
];

const bookAnother: FollowUp = {
  label: confirmTexts.confirm.actions.bookAnotherForex,
  opens: "forex-deal-create",
};

/** Books a deal at the rate that the bank offers for it. */
export default flow({
  transactionName: texts.header,
  lists: { party: fetchOwnParty },
  // Both radio fields start with a choice. As the type starts as "S", the period isn't shown at
  // first.
  initialValues: (): EnteredDeal => ({ pair: "", rateType: "B", amount: null, dealPatternType: "S", period: "", until: "" }),
  // The party is read separately, so the deal's fields can be used while it's still loading.
  fields: (deal, _, { party }) => (
    <>
      <PageSection heading={texts.partyDetails}>
        <Loaded reading={party}>{(known) => <Rows rows={partyRows(known)} />}</Loaded>
      </PageSection>
      <DealFields deal={deal} />
    </>
  ),
  // Each call asks the bank for a new offer. The entries are dropped here because the offer
  // already contains the details, and the booking needs only its ID.
  request: async (deal) => {
    const { offerId } = await fetchOffer(wantedOf(deal));
    return { offerId };
  },
  // Needs nothing but the stored ID, so the same rows can be shown when the request is opened
  // later, without the entries.
  reviewData: async ({ offerId }) => ({ offer: await fetchOffered(offerId) }),
  banner: texts.reviewHeaderMsg,
  buttons: { review: texts.initiate },
  rows: (_, known) => dealRows(known),
  confirmRows: (_, known) => dealRows(known, true),
  send: ({ offerId }) => bookDeal(offerId),
  messages: initiated(texts.editSuccessMessage),
  followUps: [bookAnother],
  // The answer contains only the two references, so the amount and the rate are taken from the
  // offer that was reviewed.
  confirmation: ({ dealNumber, hostReference }, _, { offer }) => ({
    hostReferenceNumber: hostReference,
    confirmScreenDetails: [
      { label: texts.dealNumber, value: dealNumber, result: true },
      { label: texts.amount, value: offer.amount, main: true },
      { label: texts.exchangeRate, value: offer.exchangeRate, main: true },
    ],
  }),
});
