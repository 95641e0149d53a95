/*
 * Builds the forms that change a debit card's limits. Choosing a card starts the reading of its
 * sections, which the switches and limit lines then edit in place. `limitsOf` turns the edited
 * sections into a request, from which the confirmation rows are made and which `confirmDetails`
 * sends. Both areas are read and sent, whereas `areas` decides which of them the customer sees.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import type { Baseline } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isUsableDebitCard } from "@/records/debit-cards";
import { nls as generic } from "@/resources/nls/generic";
import { type BankCard, cardKey, type OfDebitCard } from "./bank-cards";
import { nls as common } from "./bank-cards.texts";
import { CardChoice } from "./card-choice";
import {
  type Area,
  allUses,
  confirmDetails,
  fetchSections,
  isOn,
  type LimitsRequest,
  limitIn,
  limitsOf,
  type Section,
  type Use,
} from "./channel-limits";
import { nls } from "./debit-card-atmposlimit/texts";
import { cardAmount, LimitLine } from "./limit-line";

/**
 * Typed by `Use`, so that a use added in `channel-limits` can't be left without a label.
 */
const labels: Record<Use, string> = {
  atm: common.uses.Atm,
  pos: common.uses.Pos,
  ecom: common.uses.Ecom,
  nfc: common.uses.Conless,
};
/**
 * The keys are the areas as they occur in the limits' names, so `int` is needed here although the
 * texts say `intl`.
 */
const places = {
  dom: { name: nls.domestic, heading: common.areas.dom, help: nls.setDomLimits },
  int: { name: nls.international, heading: common.areas.intl, help: nls.setIntLimits },
};

/**
 * An area that is switched off shows no lines. A use without a line is left out, as happens to
 * `nfc` on a card without contactless payments.
 */
const Lines = observer(({ area, section }: { area: Area; section: Section }) =>
  section.enabled ? (
    <FormSection heading={places[area].heading} help={places[area].help}>
      {allUses.map((use) => section.lines[use] && <LimitLine key={use} label={labels[use]} channel={section.lines[use]} required />)}
      {area === "int" && (
        <Disclaimer>
          {[nls.rupayNote, nls.rupayNote1, nls.rupayNote2, nls.rupayNote3].map((line) => (
            <div key={line}>{line}</div>
          ))}
        </Disclaimer>
      )}
    </FormSection>
  ) : null,
);

/**
 * `found` can't be read yet, because `fetchSections` needs the number of a card and none is chosen
 * at first.
 */
const initialValues = (of: OfDebitCard) => ({ of, card: null as BankCard | null, found: reading(fetchSections) });

/**
 * The rule rejects an area that is switched on while all its uses are off: `isOn` is then false
 * and the `allOff` text appears. Switching the whole area off is accepted.
 */
const Limits = observer(({ entered, areas }: { entered: ReturnType<typeof initialValues>; areas: readonly Area[] }) =>
  entered.card ? (
    <Loaded reading={entered.found} needed>
      {(sections) => (
        <>
          <FormSection help={nls.note1}>
            {areas.map((area) => (
              <SwitchField
                key={area}
                label={places[area].name}
                rule={(on) => on && !isOn(sections[area]) && nls.allOff}
                {...field(sections[area], "enabled")}
              />
            ))}
          </FormSection>
          {areas.map((area) => (
            <Lines key={area} area={area} section={sections[area]} />
          ))}
        </>
      )}
    </Loaded>
  ) : null,
);

/**
 * Creates a form that sets a card's limits for domestic use, international use or both, as listed in `areas`. The limits of the other area
 * stay as they are.
 */
export const cardLimitsFlow = (heading: string, areas: readonly Area[]) =>
  flow({
    transactionName: heading,
    initialValues,
    // A card that is preselected also triggers `onChange`, so its limits are read without any
    // action by the customer.
    fields: (entered) => (
      <>
        <FormSection help={nls.note}>
          <CardChoice
            entered={entered}
            of={entered.of}
            keep={isUsableDebitCard}
            onChange={(card) => {
              // Drops the previous card's sections before the new reading starts. If they stayed,
              // they could be edited and sent under the new card's number.
              entered.found.clear();
              entered.found.read(card.value);
            }}
          />
        </FormSection>
        <Limits entered={entered} areas={areas} />
      </>
    ),
    // Converts the loaded sections with the same function as the request, so that the two have the
    // same form.
    record: ({ found: { value, refetch } }) => ({ value, refetch, as: limitsOf as Baseline["as"] }),
    // Needs a chosen card with loaded sections. Both areas are included even if the form shows
    // just one, since the request covers all settings of the card.
    request: ({ card, found }): LimitsRequest => ({ cardNo: cardKey(card!), ...limitsOf(found.value!) }),
    // Reads the limits again because `found` no longer holds the old ones: the form has changed
    // its sections in place.
    before: async ({ cardNo }) => ({ cardNo, ...limitsOf(await fetchSections(cardNo.value)) }),
    rows: (request) => [
      { label: common.cardNum, value: request.cardNo },
      ...areas.flatMap((area) => [
        { heading: places[area].heading },
        { label: places[area].name, value: request[`${area}_enabled`] ? common.enabled : common.disabled },
        ...allUses.map((use) => {
          // Undefined if the use or its area is off. With `dom_enabled` false, for example, all
          // four domestic uses come out undefined, whatever their own switches say.
          const amount = limitIn(request, area, use);
          return { label: labels[use], value: cardAmount(amount) };
        }),
      ]),
    ],
    send: confirmDetails,
    confirmation: { successMessage: { AUTO_AUTH: nls.confirmMessage }, home: generic.common.ok },
  });
