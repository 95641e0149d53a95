/*
 * Chooses the links to show for one card from its state. An entry whose condition fails leaves a
 * falsy value in the list instead of a link, so Services has to be able to skip those. A card with
 * the status IAT gets links for activation and closure, while one with CLD gets neither.
 */
import { IconCreditCardRefund, IconRefresh, IconSquareCheck, IconSquareX } from "@tabler/icons-react";
import { Services } from "@/framework/elements/api/links/services";
import { type ComponentParams, screen } from "@/framework/screen";
import { type CreditCardRecord, isActiveCard } from "@/records/credit-cards";
import { nls } from "../card-services.texts";

interface Params {
  card: CreditCardRecord;
}

/** Part of a credit card's details: links to the services that this bank offers in addition to the product's. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ card }) => {
    // The consent forms receive this id as their start parameter and preselect the card with it.
    const params = { id: card.creditCard };
    return (
      <Services
        label={nls.label.information}
        services={[
          isActiveCard(card) && { name: "credit-card-renewal", label: nls.renewal.header, Icon: IconRefresh, params },
          card.creditBalance && { name: "credit-card-refund", label: nls.refund.header, Icon: IconCreditCardRefund, params },
          card.cardStatus === "IAT" && { name: "credit-card-activation", label: nls.inactive.header, Icon: IconSquareCheck, params },
          card.cardStatus !== "CLD" && { name: "credit-card-closure", label: nls.closure.header, Icon: IconSquareX, params },
        ]}
      />
    );
  },
);
