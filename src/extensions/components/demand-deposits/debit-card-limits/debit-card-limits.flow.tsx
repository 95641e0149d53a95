/*
 * Changes a debit card's limits in eight channels, each with a switch and an amount. fetchLimits
 * merges the service's separate records into one observable Channel per name, the form works on
 * these objects, and requestFor splits them again into the flag and limit records that
 * updateLimits sends. A Channel keeps its current limit and maximum beside the new entry, which
 * lets the confirm screen show old and new amounts together. When reviewData gets no entries, it
 * fetches the channels again.
 */
import { Switch } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { DebitCardHead } from "@/components/demand-deposits/debit-card-head";
import { statusName } from "@/components/demand-deposits/debit-cards";
import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type DebitCard, debitCardKeys } from "@/records/debit-cards";
import { nls as common } from "../bank-cards.texts";
import { type Channel, cardAmount, LimitLine, limitOf } from "../limit-line";
import { nls } from "./texts";

const version = "cz/v1";

/**
 * Each name is used in four ways, so a change here must fit them all: domAtm is the key of the
 * flag sent, domAtmLimit that of an amount, domatm that of the flag received, and nls.domAtm is
 * the label. The order is that of the rows on the screens.
 */
const names = ["domAtm", "domPos", "domEcom", "domConless", "intlAtm", "intlPos", "intlEcom", "intlConless"] as const;
type Name = (typeof names)[number];

type Limits = Record<`${Name}Limit`, number>;
type Flags = Record<Name, "Y" | "N">;

/**
 * The card's current limits and the maximum limits of its product. There is also a flag for each channel, whose name is in lower case, e.g.
 * `domatm`.
 */
type Found = { linkedLimits: [Limits]; cardProductLimits: [Limits] } & Record<string, unknown>;

const url = "debitCards/{accountId}/{cardNo}/fetchlimitsrest";

async function fetchLimits(of: Card): Promise<Record<Name, Channel>> {
  const found: Found = await baseService.fetch({ url, version, lists: ["linkedLimits", "cardProductLimits"] }, debitCardKeys(of));
  const channels = names.map((name): [Name, Channel] => {
    const current = found.linkedLimits[0][`${name}Limit`];
    // Any value but "Y", even a missing flag, counts as switched off.
    const enabled = found[name.toLowerCase()] === "Y";
    // A channel that is off starts without a new limit but keeps its current one: with a stored
    // limit of 20000 and the flag "N", current is 20000 and limit is null.
    return [name, { enabled, current, max: found.cardProductLimits[0][`${name}Limit`], limit: enabled ? current : null }];
  });
  // MobX makes the record observable in depth, so changing a field within a channel is tracked
  // too.
  return observable(Object.fromEntries(channels) as Record<Name, Channel>);
}

interface LimitsRequest {
  accountId: Identifier;
  cardNo: Identifier;
  channelAccessDetails: [Flags];
  limitDetails: [Limits];
}

/**
 * The account and card identify the URL, so accountId is left out of the body, and the card number
 * is repeated there as cardNumber.
 */
const updateLimits = ({ accountId, cardNo, ...details }: LimitsRequest): Promise<Answer> =>
  baseService.update(
    { url, version, refusedText: nls.txnFail, body: { cardNumber: cardNo.value, ...details } },
    debitCardKeys({ accountId, cardNo }),
  );

/** The rows of a channel on the confirm screen: the previous limit, the maximum and, if it's switched on, the new limit. */
const channelRows = (name: Name, { current, max }: Channel, { channelAccessDetails, limitDetails }: LimitsRequest): SectionedRows => {
  // Decided by the flag that was sent, not by the channel's own state, as the row must show what
  // was requested.
  const enabled = channelAccessDetails[0][name] === "Y";
  return [
    { heading: nls[name] },
    { label: common.currentLimit, value: cardAmount(current) },
    { label: common.maximumLimit, value: cardAmount(max) },
    { label: common.enabled, value: <Switch aria-label={nls[name]} checked={enabled} readOnly /> },
    enabled && { label: common.newLimit, value: cardAmount(limitDetails[0][`${name}Limit`]) },
  ];
};

/**
 * Only these two members are needed to fetch limits, so a LimitsRequest can be passed to
 * fetchLimits as well as a DebitCard.
 */
type Card = Pick<DebitCard, "accountId" | "cardNo">;

function requestFor({ accountId, cardNo }: Card, channels: Record<Name, Channel>): LimitsRequest {
  // Builds a record over all names: the end "Limit" gives keys such as domAtmLimit, and "" gives
  // domAtm. The comma in <Value,> keeps the compiler from reading the type parameter as a JSX tag.
  const all = <Value,>(value: (channel: Channel) => Value, end: "" | "Limit") =>
    Object.fromEntries(names.map((name) => [name + end, value(channels[name])]));
  return {
    accountId,
    cardNo,
    channelAccessDetails: [all(({ enabled }) => (enabled ? "Y" : "N"), "") as Flags],
    limitDetails: [all(limitOf, "Limit") as Limits],
  };
}

/** Sets a card's limits, channel by channel. */
export default flow({
  transactionName: nls.cardLimits,
  initialValues: (of: DebitCard) => ({ of, found: reading(fetchLimits) }),
  opened: ({ of, found }) => found.readOnce(of), // keeps the entries when the user returns from the review
  fields: ({ of, found }) => (
    <>
      <DebitCardHead card={of} />
      <Loaded reading={found} needed>
        {(channels) => (
          <FormSection>
            {names.map((name) => (
              <LimitLine key={name} label={nls[name]} channel={channels[name]} toldWhenOff />
            ))}
          </FormSection>
        )}
      </Loaded>
    </>
  ),
  record: ({ found }) => found,
  // Relies on the limits having been read; the assertion itself checks nothing at run time.
  request: ({ of, found }) => requestFor(of, found.value!),
  // Without entries only the request is known, so `of` stays undefined and the confirm rows for
  // the holder's name and card status have no value.
  reviewData: async (sent, entered) => ({ of: entered?.of, channels: entered?.found.value ?? (await fetchLimits(sent)) }),
  // Puts the stored limits in the same form as the request, so that both fit the same rows.
  before: async (card) => requestFor(card, await fetchLimits(card)),
  rows: ({ cardNo, channelAccessDetails: [flags], limitDetails: [limits] }) => [
    { label: cardTexts.debitCards.cardNumber, value: cardNo },
    ...names.map((name) => ({
      label: nls[name],
      value: flags[name] === "Y" ? cardAmount(limits[`${name}Limit`]) : common.disabled,
    })),
  ],
  send: updateLimits,
  confirmRows: (sent, { of, channels }) => [
    { label: cardTexts.debitCards.nameOnCard, value: of?.cardHolderName },
    { label: cardTexts.debitCards.cardNumber, value: sent.cardNo },
    { label: links.card.cardStatus, value: of && statusName(of.cardStatus) },
    ...names.flatMap((name) => channelRows(name, channels[name], sent)),
  ],
});
