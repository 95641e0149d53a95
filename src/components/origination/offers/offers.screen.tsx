import { runInAction } from "mobx";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { LoanOffer } from "@/records/applications";
import { type StepContext, step } from "../step";
import { fetchOffers, fetchSelectedOffer, selectOffer } from "./model";
import { OfferCards, rateOf } from "./offer-cards";
import { nls } from "./texts";

/** Sets the application's offer, which then appears in the heading. */
const name = ({ application }: StepContext, offer: LoanOffer | null) =>
  runInAction(() => {
    application.offer = offer;
  });

async function choose(about: StepContext, offer: LoanOffer): Promise<void> {
  await selectOffer(about, offer.offerId);
  about.onPartSaved?.((sent) => Object.assign(sent, { offer })); // the choice no longer counts as unsaved
  name(about, offer);
}

/** The bank's offers for the requested loan, to choose from. */
export default step({
  lists: { offers: fetchOffers },
  resetOn: ({ application: { requirements } }) => [requirements?.requestedAmount, requirements?.requestedTenure],
  initialValues: () => ({ offer: null as LoanOffer | null }),
  async read(about) {
    const offer = await fetchSelectedOffer(about);
    name(about, offer ?? null); // the offer that was chosen may no longer be available
    return offer && { offer };
  },
  submitTitle: nls.submitOffers,
  fields: (chosen, about, { offers }) => (
    <PageSection>
      <Loaded reading={offers} needed>
        {(offers) =>
          offers.length || !about.revise ? (
            <OfferCards offers={offers} chosen={chosen} onChoose={(offer) => choose(about, offer)} />
          ) : (
            <EmptyState title={nls.noOffers}>
              <HideSubmit />
              <CallButton onClick={() => about.revise!("requirements")}>{nls.changeLoan}</CallButton>
            </EmptyState>
          )
        }
      </Loaded>
    </PageSection>
  ),
  // The choice was already saved on click. If it was undone, the form can't be sent.
  save: async () => {},
  rows: ({ offer }) => [
    { label: nls.selectedOffer, value: offer && [offer.offerName, rateOf(offer)] },
    { label: nls.features, value: offer?.features },
  ],
});
