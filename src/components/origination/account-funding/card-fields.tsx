/*
 * Shows either the masked number of a card that was already sent, or the fields for entering a new
 * one. The entries go straight into the shared `funding.card`, which `saveFunding` later sends and
 * then clears. The chosen funding type selects the list of card types, and the chosen card type
 * decides how the number is grouped and how long it must be.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { GroupedField } from "@/framework/elements/api/fields/grouped-field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type Card, type Funding, newCard } from "./funding";
import type { CardFormats } from "./model";
import { nls } from "./texts";

/**
 * Months are entered from 1 but `getMonth` counts from 0, so `<=` lets a card run to the end of
 * its month. In June `getMonth` is 5: a card for 05 has expired, one for 06 has not. Earlier years
 * needn't be checked, since the list of years starts with the current one.
 */
const hasExpired = ({ expiryMonth, expiryYear }: Card): boolean =>
  expiryYear === getDate().getFullYear() && expiryMonth! <= getDate().getMonth();

const numbers = (count: number, first: number) =>
  Array.from({ length: count }, (_, at) => ({ value: first + at, label: `${first + at}`.padStart(2, "0") }));

/** The card that pays the first deposit. Once entered, its full number is never shown again. */
export const CardFields = observer(({ funding, formats }: { funding: Funding; formats: Reading<CardFormats> }) => {
  const { card, held, heldFor, fundingType } = funding;
  // A card saved as a credit card isn't shown for a debit card payment. The applicant then gets
  // the entry fields instead.
  if (held && heldFor === fundingType)
    return (
      <>
        <ReadOnly label={nls.aanNumber} value={held} />
        <Button
          variant="subtle"
          onClick={() => {
            funding.held = "";
          }}
        >
          {nls.otherCard}
        </Button>
      </>
    );
  // Undefined until the formats have been read, in which case the groups below fall back to
  // 4-4-4-4.
  const types = formats.value?.[fundingType === "CARD_CREDIT" ? "CREDIT" : "DEBIT"];
  const groups = types?.find(({ code }) => code === card.cardType)?.groups ?? [4, 4, 4, 4];
  // Groups of 4, 6 and 5 give a required length of 15, for example.
  const length = groups.reduce((sum, size) => sum + size, 0);
  // Another type may need a number of another length, so all other entries are cleared too. The
  // card object itself stays the same.
  const changeType = (cardType: string) => Object.assign(card, newCard(), { cardType });
  return (
    <>
      <SelectField
        label={nls.cardType}
        options={optionsFrom(formats, () => types)}
        required
        hideIfEmpty
        {...field(card, "cardType", changeType)}
      />
      <TextField label={nls.cardName} maxLength={26} required {...field(card, "cardName")} />
      <GroupedField
        label={nls.aanNumber}
        groups={groups}
        separator="-"
        sealed
        strict
        required
        rule={(number) => number.length !== length && nls.messages.aanNumber}
        {...field(card, "aanNumber")}
      />
      <SelectField label={nls.expiryMonth} options={numbers(12, 1)} required {...field(card, "expiryMonth")} />
      <SelectField
        label={nls.expiryYear}
        options={numbers(12, getDate().getFullYear())}
        required
        rule={() => hasExpired(card) && nls.messages.expired}
        {...field(card, "expiryYear")}
      />
      <PasswordField
        label={nls.cvv}
        autoComplete="off"
        inputMode="numeric"
        maxLength={4}
        required
        rule={(code) => !/^\d{3,4}$/.test(code) && nls.messages.cvv}
        {...field(card, "cvv")}
      />
    </>
  );
});
