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
  /** Keeps the chosen card. */
  entered: { card: BankCard | null };
  /** What the screen was opened for. */
  of: OfDebitCard;
  keep?: (card: BankCard) => boolean;
  /** After each choice, the first one that follows from what the screen was opened for too. */
  onChange?: (card: BankCard) => void;
}

/** The customer's choice among the own debit cards. What the bank knows a card by stays out of the page. */
export const CardChoice = observer(({ entered, of, keep, onChange }: Props) => {
  const found = useReading(async () => (await fetchCard()).filter(keep ?? (() => true)));
  const cards = found.value;
  const choose = (card: BankCard) => {
    entered.card = card;
    onChange?.(card);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the customer chooses afterwards holds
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
