import { observer } from "mobx-react-lite";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type CreditCard, cardDebt, hasCardDebt, isPrimaryCard } from "@/records/credit-cards";
import { nls } from "./card-links.texts";

/** What is still owed on a card that is to be closed, and the way to pay it. An add-on card's bill is the primary card's. */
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
