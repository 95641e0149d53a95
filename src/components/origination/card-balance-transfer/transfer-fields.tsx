/*
 * Asks whether the user wants to move balances from other cards to the new one, collects those
 * cards, and turns the same answers into read-only rows. The form edits the given transfers object
 * in place through its field bindings, so its owner sees each change without a submit callback.
 * limitsOf derives the number of cards and the amounts from the offer's terms; the row list
 * enforces them per card and for the sum. The read-only rows list whatever cards the object holds,
 * whether or not transfers are wanted, and so rely on the form emptying the list when the answer
 * becomes no.
 */
import { observer } from "mobx-react-lite";
import type { Enumerated } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { compare, sumOf } from "@/base-models/money";
import { labelsFrom, yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { GroupedField } from "@/framework/elements/api/fields/grouped-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { CardTerms } from "@/records/products";
import { nls } from "@/resources/nls/card-balance-transfer";
import { cardGroups, limitsOf, maskedCard, newTransfer, type Transfers } from "./transfer";

/**
 * The currency has to be the one of the offer's credit limit: limitsOf returns the bounds without
 * their currency, and the form compares and formats them in this one without converting.
 */
interface Props {
  transfers: Transfers;
  terms?: CardTerms;
  currency: string;
  issuers: Reading<readonly Enumerated[]>;
  /** Label of the field for the other card's issuer. */
  issuerLabel?: string;
  /** Removes the transfers at the bank as soon as the user no longer wants any. */
  onDrop?: () => Promise<unknown>;
}

/** Fields for the balances to transfer to a new card, within the limits of its offer. */
export const TransferFields = observer(({ transfers, terms, currency, issuers, issuerLabel = nls.cardIssuerName, onDrop }: Props) => {
  // Without terms, count is 0 and both bounds are undefined. The maximum is a share of the card's
  // highest credit limit: with a limit of 10,000 and 75 percent, it is 7,500. If the offer states
  // no credit limit, the count and the minimum still apply, but there is no maximum.
  const { count, min, max } = limitsOf(terms);
  const { cards } = transfers;
  return (
    <FormSection
      help={
        <>
          <strong>{nls.balanceTransferInfoText}</strong> {nls.balanceTransferMeaning}{" "}
          {format(nls.balanceTransferInfo, { noOfCards: count })}
        </>
      }
    >
      <YesNo
        label={nls.isBalanceTransferAllowed}
        {...field(transfers, "wanted", (wanted) => {
          // Nothing has to be removed if the answer is yes or no card was entered. Otherwise the
          // list is emptied first, so that a later yes starts again with a single open row, and
          // then the bank is told. Without onDrop, the transfers are dropped here alone.
          if (wanted || !cards.length) return;
          transfers.cards = [];
          if (onDrop) unlessFailed(onDrop);
        })}
      />
      {transfers.wanted && (
        <RowsField
          label={nls.balanceTransfer}
          add={cards.length ? nls.addAnotherCard : undefined}
          words={{ remove: nls.removeCard }}
          hints={nls.hints}
          min={1}
          max={count}
          openIndex={cards.length ? -1 : 0}
          newRow={newTransfer}
          rule={(cards) => {
            // The amount field checks one card at a time, so the sum needs its own rule. With a
            // maximum of 7,500, transfers of 5,000 and 3,000 each pass alone, but their total of
            // 8,000 is refused.
            const total = sumOf(
              cards.map(({ balanceTransferAmount }) => balanceTransferAmount),
              currency,
            );
            // Yields false, and thus no message, if there is no maximum or the total is at most
            // the maximum; a total equal to it is accepted.
            return (
              max !== undefined &&
              compare(total, max, currency) > 0 &&
              format(nls.messages.total, { amount: formatCurrency(max, currency) })
            );
          }}
          summary={({ cardIssuerName, cardId, balanceTransferAmount }, at) => (
            <>
              <strong>{format(nls.balanceTransferCard, { index: at + 1 })}</strong>
              <br />
              {joinTexts([
                valueAsText(cardIssuerName, { options: labelsFrom(issuers) }),
                maskedCard(cardId),
                formatCurrency(balanceTransferAmount, currency),
              ])}
            </>
          )}
          {...field(transfers, "cards")}
        >
          {(transfer) => (
            <>
              <SelectField
                label={issuerLabel}
                options={issuers}
                required={nls.messages.cardIssuerName}
                hideIfEmpty
                {...field(transfer, "cardIssuerName")}
              />
              <TextField label={nls.payeeName} maxLength={80} required={nls.messages.payeeName} {...field(transfer, "payeeName")} />
              <GroupedField
                label={nls.cardNumber}
                groups={cardGroups}
                separator="-"
                readable={0}
                strict
                required={nls.messages.cardNumber}
                rule={(number) => number.length !== 16 && nls.messages.cardNumber}
                {...field(transfer, "cardId")}
              />
              <AmountInput
                label={nls.transferAmount}
                currency={currency}
                min={min}
                max={max}
                required
                {...field(transfer, "balanceTransferAmount")}
              />
            </>
          )}
        </RowsField>
      )}
    </FormSection>
  );
});

/**
 * Takes the loaded list of issuers, unlike the form, which takes a reading of it. An empty list of
 * cards leaves just the yes or no row. Headings count from 1, card numbers are masked, and an
 * amount that is still null is shown as 0.
 */
export const transferRows = ({ wanted, cards }: Transfers, issuers: readonly Enumerated[], currency: string): SectionedRows => [
  { label: nls.isBalanceTransferAllowed, value: yesOrNo(wanted) },
  ...cards.flatMap(({ cardIssuerName, payeeName, cardId, balanceTransferAmount }, at) => [
    { heading: format(nls.balanceTransferCard, { index: at + 1 }) },
    { label: nls.cardIssuerName, value: cardIssuerName, options: issuers },
    { label: nls.payeeName, value: payeeName },
    { label: nls.cardNumber, value: maskedCard(cardId) },
    { label: nls.transferAmount, value: { amount: balanceTransferAmount ?? 0, currency } },
  ]),
];
