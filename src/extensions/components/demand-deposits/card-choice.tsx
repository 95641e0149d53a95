import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { joinTexts } from "@/base-models/formatters";
import { statusName } from "@/components/demand-deposits/debit-cards";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { type BankCard, fetchCard, isMeant, type OfDebitCard } from "./bank-cards";
import { nls } from "./bank-cards.texts";

interface Props {
  /** The record that receives the chosen card. */
  entered: { card: BankCard | null };
  /** The card or account for which the screen was opened, if any. */
  of: OfDebitCard;
  keep?: (card: BankCard) => boolean;
  /** Called after each choice, also if the card is chosen automatically because the screen was opened for it. */
  onChange?: (card: BankCard) => void;
}

/**
 * Lets the customer choose one of their debit cards. The options are identified by index, so that the bank's keys of the cards don't appear
 * in the page.
 */
export const CardChoice = observer(({ entered, of, keep, onChange }: Props) => {
  const found = useReading(async () => (await fetchCard()).filter(keep ?? (() => true)));
  const cards = found.value;
  const choose = (card: BankCard) => {
    entered.card = card;
    onChange?.(card);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only preselects a card once the list is loaded, and never replaces the customer's choice
  useEffect(() => {
    const meant = !entered.card && cards?.find((card) => isMeant(of, card));
    if (meant) choose(meant);
  }, [cards]);
  const none = cards?.length === 0;
  return (
    <>
      {none && <HideSubmit />}
      <SelectField<number>
        label={nls.cardNum}
        help={none && accountTexts.noCards.DEBITCARD}
        required={nls.cardError}
        onlyAvailable
        options={optionsFrom(found, () =>
          cards?.map((card, at) => ({ value: at, label: joinTexts([card.displayValue, statusName(card.cardStatus)], " ") })),
        )}
        value={() => (entered.card && cards ? cards.findIndex(({ value }) => value === entered.card?.value) : null)}
        onChange={(at) => cards && choose(cards[at]!)}
      />
    </>
  );
});
