import { observer } from "mobx-react-lite";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type CreditCard, cardDebt, hasCardDebt, isPrimaryCard } from "@/records/credit-cards";
import { nls } from "./card-links.texts";

/**
 * The debt on a card that is to be closed, with a link to pay it. Hidden for add-on cards, as their debt is part of the primary card's
 * bill.
 */
export const CardDebts = observer(({ entered: { card } }: { entered: { card: CreditCard | null } }) => {
  if (!card || !isPrimaryCard(card) || !hasCardDebt(card)) return null;
  return (
    <div>
      <ReadOnly label={nls.card.toPayFirst} value={cardDebt(card)} />
      <ScreenButton mt="xs" variant="default" to="card-pay" params={{ id: card.id }}>
        {nls.cardLinks.cardPayment}
      </ScreenButton>
    </div>
  );
});
