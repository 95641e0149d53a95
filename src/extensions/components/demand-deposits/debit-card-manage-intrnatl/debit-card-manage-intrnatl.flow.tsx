/*
 * Switches a card's international use on or off and, when switching on, sets a cash and a purchase
 * limit. Choosing a card resets the entries and starts a read of its present state together with
 * the limits' bounds; Action then shows that state and the fields for the change. The entries
 * become a Change, which is sent to the service and also supplies the review rows. The limits go
 * along only when use is switched on.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isUsableDebitCard } from "@/records/debit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { type BankCard, cardKey, type OfDebitCard } from "../bank-cards";
import { nls as common } from "../bank-cards.texts";
import { CardChoice } from "../card-choice";
import { fetchMaxLimit } from "../channel-limits";
import { cardAmount, limitsNote } from "../limit-line";
import { nls } from "./texts";

const version = "cz/v1";

interface AbroadState {
  int_enabled: boolean;
  int_atmLimit?: number;
  int_posLimit?: number;
}

const fetchAbroad = (cardNo: string): Promise<AbroadState> =>
  baseService.fetch({ url: "brimoradebitCards/fetchlimitintl", query: { cardNo, idtxn: "IED" }, version });

/**
 * Both calls run at the same time, and if either fails the whole read fails, so the form never
 * gets a state without its bounds.
 */
const fetchState = async (cardNo: string) => {
  const [state, bounds] = await Promise.all([fetchAbroad(cardNo), fetchMaxLimit(cardNo)]);
  return { state, bounds };
};

/**
 * Has the shape of the fetched state plus the card, so the stored state and the requested one can
 * be shown by the same rows.
 */
interface Change extends AbroadState {
  cardNo: Identifier;
}

/**
 * The card number is the key against duplicates, whichever action or limits are sent with it.
 */
const confirmDetails = ({ cardNo, ...state }: Change): Promise<Answer> =>
  baseService.add({
    url: "brimoradebitCards/intlstatusupdate",
    version,
    dedupeKey: [cardNo.value],
    body: { cardNo: cardNo.value, ...state },
  });

/**
 * The empty string in enabled means that no action has been chosen yet. It has to differ from
 * false, which is the choice to disable.
 */
const initialValues = (of: OfDebitCard) => ({
  of,
  card: null as BankCard | null,
  found: reading(fetchState),
  enabled: "" as boolean | "",
  atm: null as number | null,
  pos: null as number | null,
});

/**
 * The values are real booleans, which the strict comparisons with true in Action and in the
 * request depend on.
 */
const actions = [
  { value: true, label: nls.enable },
  { value: false, label: nls.disable },
];

/**
 * Reads the observable entries in its own render, so it needs its own observer to follow changes
 * of card, action and limits.
 */
const Action = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => {
  if (!entered.card) return null;
  // Builds the block for one limit, where member names the entry that the field edits. The note on
  // the allowed range needs both bounds; they are compared with undefined so that a minimum of 0
  // still counts as a bound.
  const limit = (member: "atm" | "pos", label: string, current?: number, min?: number, max?: number) => (
    <div>
      <strong>{label}</strong>
      <Rows
        rows={[
          { label: common.currentLimit, value: cardAmount(current) },
          { label: common.maximumLimit, value: cardAmount(max) },
        ]}
      />
      <NumberField
        label={withLabel(common.newLimit, label)}
        required={common.limitError}
        min={min}
        max={max}
        tooManyDecimals={nls.invalidLimitInput}
        help={min !== undefined && max !== undefined && limitsNote(min, max)}
        outside={min !== undefined && max !== undefined && limitsNote(min, max)}
        {...field(entered, member)}
      />
    </div>
  );
  return (
    <Loaded reading={entered.found} needed>
      {({ state, bounds }) => (
        <FormSection help={nls.note1}>
          <Rows
            rows={[
              { label: nls.isEnabled, value: yesOrNo(state.int_enabled) },
              { label: nls.currentAtmLimit, value: cardAmount(state.int_atmLimit) },
              { label: nls.currentPosLimit, value: cardAmount(state.int_posLimit) },
            ]}
          />
          <RadioField label={nls.actionType} options={actions} {...field(entered, "enabled")} />
          {entered.enabled === true &&
            limit("atm", nls.domCashWithdrawalLimit, state.int_atmLimit, bounds.cash_min_limit, bounds.cash_max_limit)}
          {entered.enabled === true && limit("pos", nls.domPosLimit, state.int_posLimit, bounds.min_limit, bounds.max_limit)}
        </FormSection>
      )}
    </Loaded>
  );
});

/** Switches international use of a card on or off, with limits for cash and purchases. */
export default flow({
  transactionName: nls.headerName,
  initialValues,
  fields: (entered) => (
    <>
      <FormSection help={nls.note}>
        <CardChoice
          entered={entered}
          of={entered.of}
          keep={isUsableDebitCard}
          onChange={(card) => {
            // These entries belong to the card chosen before. Without the reset, its action and
            // amounts would carry over to the new card.
            Object.assign(entered, { enabled: "", atm: null, pos: null });
            // Clears the previous card's result before the read for the new one begins.
            entered.found.clear();
            entered.found.read(card.value);
          }}
        />
      </FormSection>
      <Action entered={entered} />
    </>
  ),
  record: ({ found }) => found,
  // Spreading false adds nothing, so a request to disable has no limit members at all. When
  // enabling, both amounts are taken to be filled in, e.g. atm 5000 and pos 10000 give
  // int_atmLimit 5000 and int_posLimit 10000.
  request: ({ card, enabled, atm, pos }): Change => ({
    cardNo: cardKey(card!),
    int_enabled: enabled === true,
    ...(enabled === true && { int_atmLimit: atm!, int_posLimit: pos! }),
  }),
  // Fetches the stored state and drops its limits when international use is off, just as the
  // request does, even if the service returned some.
  async before({ cardNo }) {
    const { int_enabled, int_atmLimit, int_posLimit } = await fetchAbroad(cardNo.value);
    return { cardNo, int_enabled, ...(int_enabled && { int_atmLimit, int_posLimit }) };
  },
  // A change that disables the card has no limits, so both amounts reach cardAmount as undefined.
  rows: ({ cardNo, int_enabled, int_atmLimit, int_posLimit }) => [
    { label: common.cardNum, value: cardNo },
    { label: nls.actionType, value: int_enabled ? nls.enable : nls.disable },
    { label: nls.domCashWithdrawalLimit, value: cardAmount(int_atmLimit) },
    { label: nls.domPosLimit, value: cardAmount(int_posLimit) },
  ],
  send: confirmDetails,
  confirmation: { successMessage: nls.confirmMessage, home: generic.common.ok },
});
