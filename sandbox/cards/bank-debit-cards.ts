import { accountOf, accountsOf } from "../data/accounts";
import { type DebitCard, debitCards, expiryOf, hotlistReasons, isBlocked, pins, prove } from "../data/cards";
import { day, months } from "../data/dates";
import type { User } from "../data/users";
import { enumeration, properties } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";
import {
  areas,
  boundsOf,
  type Channel,
  type ChannelName,
  channelNames,
  channelsOf,
  channelUse,
  isContactless,
  setChannel,
  uses,
} from "./data/debit-card-limits";
import { inWords, isPending, raise } from "./data/service-requests";
import { hotlist, types, usable } from "./debit-cards";

function cardsOf(user: User): DebitCard[] {
  const own = new Set(accountsOf(user, "CSA").map(({ id }) => id.value));
  return debitCards.filter(({ accountId }) => own.has(accountId.value));
}
const cardOf = (user: User, cardNo: string) => findOrRefuse(cardsOf(user), cardNo, "cardNo");

const yesNo = oneOf("Y", "N");
const flags = Object.fromEntries(channelNames.map((name) => [name, yesNo])) as Record<ChannelName, typeof yesNo>;
const numbers = Object.fromEntries(channelNames.map((name) => [`${name}Limit`, "number"])) as Record<`${ChannelName}Limit`, "number">;

/** The channels as named in the record with a card's whole state, e.g. `dom_atm` in `dom_atm_enabled` and `dom_atmLimit`. */
const lines = areas.flatMap((area) =>
  uses.map((use) => {
    const short = { Atm: "atm", Pos: "pos", Ecom: "ecom", Conless: "nfc" }[use];
    return { area, name: `${area}${use}` as ChannelName, key: `${area === "dom" ? "dom" : "int"}_${short}` };
  }),
);
const limitKey = (key: string) => `${key.replace("_ecom", "_eCom")}Limit`;

/** True if a card can be used in this area, domestic or international, in at least one way. */
const worksIn = (card: DebitCard, area: string) =>
  Object.entries(channelsOf(card)).some(([name, { enabled }]) => name.startsWith(area) && enabled);

const stateOf = (card: DebitCard) => ({
  dom_enabled: worksIn(card, "dom"),
  int_enabled: worksIn(card, "intl"),
  ...Object.fromEntries(
    lines.flatMap(({ name, key }) => {
      const { enabled, limit } = channelsOf(card)[name];
      return [
        [`${key}_enabled`, enabled],
        [limitKey(key), limit],
      ];
    }),
  ),
  nfcIndicator: isContactless(card) ? "NFC" : "",
});

/** Sets several channels, or none of them if one is refused. */
function change(card: DebitCard, wanted: Partial<Record<ChannelName, Channel>>): void {
  usable(card);
  const before = structuredClone({ ...channelsOf(card) });
  try {
    for (const [name, channel] of Object.entries(wanted)) setChannel(card, name as ChannelName, channel);
  } catch (refusal) {
    Object.assign(channelsOf(card), before);
    throw refusal;
  }
  card.isInternationalUsage = worksIn(card, "intl");
}

const limitFields = Object.fromEntries(
  lines.flatMap(({ key }) => [
    [`${key}_enabled`, "flag"],
    [limitKey(key), "number"],
  ]),
) as Record<string, "flag" | "number">;

/** Recurring payments that a cardholder has allowed merchants to collect, by the card's key. */
const mandates = stored(() => {
  const [first] = debitCards;
  const mandate = (refNo: string, name: string, amount: string, frequency: string) => ({
    refNo,
    name,
    amount,
    frequency,
    startdate: day(-200).slice(0, 10),
    enddate: months(10).slice(0, 10),
  });
  return new Map([
    [first!.cardNo.value, [mandate("EM412101", "City Gas", "1500.00", "Monthly"), mandate("EM412102", "Film Club", "399.00", "Monthly")]],
  ]);
});

const wrongExpiry = () => refuse("PERN_CRD_0003", "Invalid Expiry");

/** Keys of the cards whose holder has entered the right expiry date and can now set a PIN. */
const proven = stored(() => new Set<string>());

function setPin(card: DebitCard, pin: string): void {
  if (!/^\d{4}$/.test(pin)) refuse("PERN_DCD_0010", "A PIN has four digits.");
  pins.set(usable(card).cardNo.value, pin);
}

const ownPin = { approval: false, challenge: "OTP" } as const;

export default [
  get("cz/v1/brimoradebitCards", ({ user }) => ({
    debitCards: cardsOf(user).map(({ cardNo, cardStatus, accountId }) => ({
      value: cardNo.value,
      maskedValue: cardNo.displayValue,
      cardStatus,
      accountId,
    })),
  })),
  post("cz/v1/brimoradebitCards/fetchexpirydate", { cardNo: "text" }, ({ user, body }) => ({
    expiryDate: cardOf(user, body.cardNo).expiryDate,
  })),

  get("cz/v1/debitCards/{accountId}/{cardNo}/fetchlimitsrest", ({ user, accountId, cardNo }) => {
    accountOf(user, accountId, "CSA");
    const card = cardOf(user, cardNo);
    const limits = (value: (name: ChannelName) => number) => [
      Object.fromEntries(channelNames.map((name) => [`${name}Limit`, value(name)])),
    ];
    return {
      linkedLimits: limits((name) => channelsOf(card)[name].limit),
      cardProductLimits: limits((name) => boundsOf(card, channelUse(name))[1]),
      ...Object.fromEntries(channelNames.map((name) => [name.toLowerCase(), channelsOf(card)[name].enabled ? "Y" : "N"])),
    };
  }),
  task(
    "CH_N_DCH",
    "Debit Card Limits",
    put(
      "cz/v1/debitCards/{accountId}/{cardNo}/fetchlimitsrest",
      { cardNumber: "text", channelAccessDetails: listOf(flags), limitDetails: listOf(numbers) },
      ({ user, accountId, cardNo, body: { cardNumber, channelAccessDetails, limitDetails } }) => {
        accountOf(user, accountId, "CSA");
        if (cardNumber !== cardNo) refuse("PERN_COM_0400", "The body names another card than the address.");
        const [[access], [limits]] = [channelAccessDetails, limitDetails];
        const wanted = channelNames.map((name) => [name, { enabled: access![name] === "Y", limit: limits![`${name}Limit`] }]);
        change(cardOf(user, cardNo), Object.fromEntries(wanted));
        return { responseCode: "000", statusMsg: "Success", status: "Success" };
      },
    ),
  ),

  get("cz/v1/brimoradebitCards/fetchlimit?cardNo={cardNo}", ({ user, cardNo }) => stateOf(cardOf(user, cardNo))),
  get("cz/v1/brimoradebitCards/fetchlimitintl?cardNo={cardNo}&idtxn=IED", ({ user, cardNo }) => {
    const { intlAtm, intlPos } = channelsOf(cardOf(user, cardNo));
    return { int_enabled: worksIn(cardOf(user, cardNo), "intl"), int_atmLimit: intlAtm.limit, int_posLimit: intlPos.limit };
  }),
  enumeration(
    "dropdown?identifier={identifier}" as "{identifier}",
    ({ user, identifier }) => {
      const card = cardOf(user, identifier.replace("INT_BIN_NUM.", ""));
      const names = { Atm: "cash_", Pos: "", Ecom: "ecom_", Conless: "nfc_" };
      return uses.flatMap((use) =>
        boundsOf(card, use).map((bound, at) => ({
          code: `${names[use]}${at ? "max" : "min"}_limit`,
          description: `${bound}`,
          value: `${bound}`,
        })),
      );
    },
    "cz/v1",
  ),
  task(
    "CH_N_DCP",
    "Set Debit Card Limits",
    post(
      "cz/v1/brimoradebitCards/changelimit",
      { cardNo: "text", dom_enabled: "flag", int_enabled: "flag", "nfcIndicator?": "text", ...limitFields },
      ({ user, body }) => {
        const sent = body as Record<string, unknown>;
        const wanted = lines.map(({ area, name, key }) => {
          const enabled = !!sent[`${key}_enabled`] && !!sent[area === "dom" ? "dom_enabled" : "int_enabled"];
          return [name, { enabled, limit: sent[limitKey(key)] }];
        });
        change(cardOf(user, body.cardNo as string), Object.fromEntries(wanted));
      },
    ),
  ),
  task(
    "CH_N_DCI",
    "Enable/Disable International Usage",
    post(
      "cz/v1/brimoradebitCards/intlstatusupdate",
      { cardNo: "text", int_enabled: "flag", "int_atmLimit?": "number", "int_posLimit?": "number" },
      ({ user, body: { cardNo, int_enabled, int_atmLimit, int_posLimit } }) => {
        const card = cardOf(user, cardNo);
        const { intlAtm, intlPos, intlEcom, intlConless } = channelsOf(card);
        const set = (channel: Channel, limit = channel.limit) => ({ enabled: int_enabled, limit });
        change(card, {
          intlAtm: set(intlAtm, int_atmLimit),
          intlPos: set(intlPos, int_posLimit),
          ...(!int_enabled && { intlEcom: set(intlEcom), intlConless: set(intlConless) }),
        });
      },
    ),
  ),

  post("cz/v1/brimoradebitCards/eMandate", { cardNumber: "id", cardExpDate: "text" }, ({ user, body: { cardNumber, cardExpDate } }) => {
    const card = cardOf(user, cardNumber.value);
    prove(card.cardNo, cardExpDate === expiryOf(card).replace(/^(..)(..)$/, "$2$1"), wrongExpiry);
    const found = mandates.get(card.cardNo.value);
    return found ? { ResMandates: found } : {};
  }),
  /** Deletes all mandates of a card. The request can't name a single one. */
  task(
    "CH_N_DEM",
    "Delete Debit Card E-Mandates",
    post("cz/v1/brimoradebitCards/eMandateDel", { cardNumber: "id" }, ({ user, body }) => {
      const { cardNo } = cardOf(user, body.cardNumber.value);
      if (!mandates.delete(cardNo.value)) refuse("PERN_DCD_0011", "This card has no e-mandates.");
    }),
    { lists: ({ user, body }) => ({ accountId: cardOf(user, body.cardNumber.value).cardNo }) },
  ),

  /** Takes effect at once and can't be undone. */
  task(
    "CH_N_BDC",
    "Hotlist Debit Card",
    post("cz/v1/brimoradebitCards/hotlist", { cardNo: "text", "reason?": "text", "reasonDesc?": "text" }, ({ user, body }) =>
      hotlist(user, cardOf(user, body.cardNo), body.reason, body.reasonDesc),
    ),
  ),
  task(
    "CH_N_TBU",
    "Block/Unblock Debit Card",
    post(
      "cz/v1/brimoradebitCards/tempblockunblock",
      { cardNo: "text", actionType: oneOf("TEM", "UNBLOCK"), "reason?": "text", "reasonDesc?": "text" },
      ({ user, body: { cardNo, actionType, reason = "" } }) => {
        const card = cardOf(user, cardNo);
        if (actionType === "TEM" && isBlocked(card)) refuse("PERN_DCD_0001", "This card is blocked.");
        if (actionType === "UNBLOCK" && card.cardStatus !== "INACTIVE") refuse("PERN_DCD_0003", "This card can't be unblocked.");
        card.cardStatus = actionType === "TEM" ? "INACTIVE" : "ISSUED";
        const requestType = actionType === "TEM" ? "BLOCKED_DEBIT_CARD" : "ACTIVATE_DEBIT_CARD";
        return {
          serviceId: raise(user, requestType, "DE", card.cardNo, { cardNo: card.cardNo, reason: inWords(reason, hotlistReasons) }, "CO"),
        };
      },
    ),
  ),

  task(
    "CH_N_DRP",
    "Debit Card PIN Reset",
    post("cz/v1/debitCards/{cardNo}/pin/reset", { pin: "secret" }, ({ user, cardNo, body }) => setPin(cardOf(user, cardNo), body.pin)),
    ownPin,
  ),
  post(
    "cz/v1/tolvdebitcardmanagement/{cardNo}/validation",
    { expiryMonth: "text", expiryYear: "text" },
    ({ user, cardNo, body: { expiryMonth, expiryYear } }) => {
      const card = usable(cardOf(user, cardNo));
      prove(card.cardNo, expiryMonth + expiryYear.slice(2) === expiryOf(card), wrongExpiry);
      proven.add(cardNo);
    },
  ),
  task(
    "CH_N_DIP",
    "Instant Debit Card PIN",
    post("cz/v1/brimoradebitCards/changepin", { cardNo: "text", pin: "secret" }, ({ user, body }) => {
      if (!proven.has(body.cardNo)) refuse("PERN_DCD_0012", "Please enter the card's expiry date first.");
      setPin(cardOf(user, body.cardNo), body.pin);
      proven.delete(body.cardNo);
    }),
    ownPin,
  ),

  task(
    "CH_N_RDC",
    "New Debit Card Request",
    post(
      "cz/v1/brimoradebitCards/requestdc",
      { id: "text", cardType: oneOf("SILVER", "GOLD", "PLATINUM", "CORAL", "VIRTUAL"), usageType: oneOf("DOM", "INT") },
      ({ user, body }) => {
        const { id, status } = accountOf(user, body.id, "CSA");
        if (status !== "ACTIVE") refuse("PERN_DCD_0007", "Cards are available for active accounts only.");
        if (isPending("APPLY_DEBIT_CARD", id)) refuse("PERN_DCD_0002", "You have already requested this. The bank is working on it.");
        const application = {
          accountId: id,
          cardType: inWords(body.cardType, { ...types, VIRTUAL: "Virtual Debit Card" }),
          usageType: inWords(body.usageType, { DOM: "Domestic", INT: "Domestic and International" }),
        };
        return { serviceId: raise(user, "APPLY_DEBIT_CARD", "DE", id, application) };
      },
    ),
    { lists: ({ user, body }) => ({ accountId: accountOf(user as User, body.id).id }) },
  ),
  properties("dayoneconfig", {
    APPLY_DEBITCARD_URL: "https://cards.example.com/apply",
    TRACK_DEBITCARD_URL: "https://cards.example.com/track",
  }),
];
