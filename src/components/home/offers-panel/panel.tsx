/*
 * Builds the screen that lists a product's offers, where `sideBySide` decides whether they can
 * also be compared. The view model holds one set of shared readings, so the sections, the
 * checkboxes and the comparison use the same terms of an offer. Ticking a box changes `chosen`,
 * which is also the list that the comparison shows and removes offers from. Applying hands the
 * product group and the id of the offer to `openApplication`, but only once the terms could be
 * read.
 */
import { Button, Checkbox, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ProductGroup } from "@/records/products";
import { openApplication } from "../catalogue";
import { ProductPicture } from "../product-picture";
import { Comparison } from "./comparison";
import { fetchOffers, type OfferTerms, type ProductOffer, readTerms, termsOf } from "./offers";
import { nls } from "./texts";

/**
 * Values below 2 switch comparing off, and that includes the default of 0.
 */
interface Settings {
  /** The maximum number of offers that can be compared. */
  sideBySide?: number;
}

/** The bank's offers for a product, each with its terms and a button to apply for it. */
export const offersPanel = ({ sideBySide = 0 }: Settings = {}) =>
  screen(
    ({ params: { group } }: ComponentParams<{ group: ProductGroup }>) =>
      viewModel({
        group,
        offers: reading(() => fetchOffers(group.id)),
        terms: { of: termsOf(group) },
        /** The offers to compare. */
        chosen: [] as readonly ProductOffer[],
        comparing: false,
        // Handles both the checkboxes and the removal from the comparison, so that the two can't
        // disagree. Offers are added at the end, so the columns follow the order in which they
        // were ticked.
        choose(offer: ProductOffer, isChosen: boolean) {
          // Gets the terms ready before the comparison is opened. Nobody waits for this:
          // `readTerms` reports a failure as undefined, and the comparison tries again.
          if (isChosen) readTerms(this.terms.of(offer));
          // Makes a new list instead of changing the old one. Offers are matched by identity,
          // which works because they come from the same loaded list.
          this.chosen = isChosen ? [...this.chosen, offer] : this.chosen.filter((other) => other !== offer);
        },
      }),
    (vm) => {
      // `vm` itself is still needed for assigning `comparing` and for calling `choose`, which
      // relies on `this`.
      const { offers, group, terms, chosen, comparing } = vm;
      return (
        <Loaded reading={offers}>
          {(all) => {
            // Without offers, the page ends here, with neither a comparison nor a picture.
            if (!all.length) return <p>{nls.none}</p>;
            // Needs at least two offers. With a limit of 3 and three chosen, the other boxes are
            // disabled, but the chosen ones stay enabled, so that the user can swap one for
            // another.
            const canCompare = sideBySide > 1 && all.length > 1;
            return (
              <>
                {all.map((offer) => (
                  <OfferSection key={offer.offerId} offer={offer} group={group} details={terms.of(offer)}>
                    {canCompare && (
                      <Checkbox
                        label={nls.compare}
                        aria-label={format(nls.compareOffer, { offer: offer.offerName })}
                        checked={chosen.includes(offer)}
                        disabled={chosen.length >= sideBySide && !chosen.includes(offer)}
                        onChange={(event) => vm.choose(offer, event.currentTarget.checked)}
                      />
                    )}
                  </OfferSection>
                ))}
                {canCompare && (
                  <Group mt="md">
                    <Button
                      disabled={chosen.length < 2}
                      onClick={() => {
                        // Mounts a new comparison each time, which therefore gathers the terms of
                        // the offers chosen now.
                        vm.comparing = true;
                      }}
                    >
                      {nls.comparison}
                    </Button>
                    <span>{format(nls.chooseToCompare, { count: sideBySide })}</span>
                  </Group>
                )}
                {comparing && (
                  <Comparison
                    offers={chosen}
                    group={group}
                    termsOf={terms.of}
                    onRemove={(offer) => vm.choose(offer, false)}
                    onClose={() => {
                      // Leaves `chosen` as it is, so the boxes are still ticked after the window
                      // is closed.
                      vm.comparing = false;
                    }}
                  />
                )}
                <ProductPicture of={group.productTypeConstants ?? group.allowedProductClassName} />
              </>
            );
          }}
        </Loaded>
      );
    },
    { heading: ({ group }) => format(nls.pgOffers, { productGroup: group.description }), reads: "offers" },
  );

interface OfferProps {
  offer: ProductOffer;
  group: ProductGroup;
  /**
   * The shared reading of this offer's terms, not a copy, so a failure or a new attempt shows up
   * here too.
   */
  details: OfferTerms;
  children?: React.ReactNode;
}

/** The number of terms that are shown before the user asks for more. */
const atAGlance = 3;

/**
 * One offer on the page. Being an observer, it's drawn again when its own terms arrive. With five
 * terms, it shows three until the user presses the button for more. The button to apply waits for
 * the terms and does nothing further if they can't be read, so nobody applies for an offer whose
 * terms weren't available.
 */
const OfferSection = observer(({ offer, group, details, children }: OfferProps) => {
  const { offerId, offerName } = offer;
  // Kept per section, so expanding one offer leaves the others as they are.
  const [open, setOpen] = useState(false);
  // Skips the request if the terms are already there, for instance from an earlier display of this
  // offer.
  useEffect(() => void (details.value || details.read()), [details]); // the names alone don't help to choose
  return (
    <PageSection heading={offerName} aside={children}>
      <Loaded reading={details}>{(rows) => <Rows rows={open ? rows : rows.slice(0, atAGlance)} />}</Loaded>
      <Group mt="md">
        <CallButton
          title={format(nls.applyForLoan, { offer: offerName })}
          onClick={async () => (await readTerms(details)) && openApplication({ ...group, selectedOfferId: offerId })}
        >
          {nls.applyAccountOnline}
        </CallButton>
        <Button variant="default" aria-expanded={open} title={nls.moreDetails} onClick={() => setOpen(!open)}>
          {open ? nls.less : nls.more}
        </Button>
      </Group>
    </PageSection>
  );
});
