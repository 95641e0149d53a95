import { observer } from "mobx-react-lite";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { Way } from "@/framework/elements/api/links/way";
import { type CreditCard, isPrimaryCard, owedOnCard, owesOnCard } from "@/records/credit-cards";
import { nls } from "./card-links.texts";

/** What is still owed on a card that is to be closed, and the way to pay it. An add-on card's bill is the primary card's. */
export const CardDebts = observer(({ entered: { card } }: { entered: { card: CreditCard | null } }) => {
  if (!card || !isPrimaryCard(card) || !owesOnCard(card)) return null;
  return (
    <div>
      <ReadOnly label={nls.card.toPayFirst} value={owedOnCard(card)} />
      <Way mt="xs" variant="default" to="card-pay" params={{ id: card.id }}>
        {nls.cardLinks.cardPayment}
      </Way>
    </div>
  );
});
