import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { apply, type ProductGroup } from "../catalogue";
import { fetchOffers, fetchOffersAdditionalDetails, type Offer } from "./offers";
import { nls } from "./texts";

const offersPanel = ({ params: { group }, dashboard }: ComponentParams<{ group: ProductGroup }>) =>
  viewModel({
    group,
    offers: reading(() => fetchOffers(group.id)),
    opened() {
      dashboard.headerName = format(nls.pgOffers, { productGroup: group.description });
      this.offers.read();
    },
  });

/** What the bank offers of a product, each with its terms and the way to apply for it. */
export default screen(offersPanel, ({ offers, group }) => (
  <Loaded reading={offers}>
    {(all) => (all.length ? all.map((offer) => <OfferSection key={offer.offerId} offer={offer} group={group} />) : <p>{nls.none}</p>)}
  </Loaded>
));

const OfferSection = observer(({ offer: { offerId, offerName }, group }: { offer: Offer; group: ProductGroup }) => {
  const [details] = useState(() => reading(() => fetchOffersAdditionalDetails(offerId, group.allowedProductClassName)));
  const [open, setOpen] = useState(false);
  return (
    <PageSection heading={offerName}>
      {open && <Loaded reading={details}>{(rows) => <Rows rows={rows} />}</Loaded>}
      <Group mt="md">
        <CallButton title={format(nls.applyForLoan, { offer: offerName })} onClick={() => apply({ ...group, selectedOfferId: offerId })}>
          {nls.applyAccountOnline}
        </CallButton>
        <Button
          variant="default"
          aria-expanded={open}
          title={nls.moreDetails}
          onClick={() => {
            if (!open && !details.value) details.read();
            setOpen(!open);
          }}
        >
          {open ? nls.less : nls.more}
        </Button>
      </Group>
    </PageSection>
  );
});
