import { isUnusable } from "../data/cards";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { change, checkSource, payOn } from "./data/bill-payments";
import { billers, type SourceKind } from "./data/billers";
import { type RegisteredBiller, registeredBillers, registeredBy, registrationOf, toRegistration } from "./data/registered-billers";

const flagText = oneOf("true", "false");

const takes = {
  billerId: "text",
  billerNickName: "text",
  "customerName?": "text",
  category: { id: "text" },
  location: { id: "text" },
  autopay: flagText,
  schedulePayment: flagText,
  relationshipDetails: listOf({ labelId: "text", value: "text" }),
  autopayInstructions: {
    "paymentType?": oneOf("CASA", "CREDITCARD", "DEBITCARD"),
    "debitAccount?": { "value?": "text", "displayValue?": "text" },
    "limitAmount?": { "currency?": "text", "amount?": "number" },
    "startDate?": "date",
    "endDate?": "date",
    frequency: oneOf("ONE_TIME", "DAILY", "WEEKLY", "FORTNIGHTLY", "MONTHLY", "BIMONTHLY", "QUARTERLY", "SEMIANNUALLY", "YEARLY"),
  },
  billerType: oneOf("PRESENTMENT", "PAYMENT", "PRESENTMENT_PAYMENT", "RECHARGE"),
} as const;

type Sent = Pick<RegisteredBiller, "billerId" | "billerNickName" | "relationshipDetails" | "autopayInstructions" | "billerType"> & {
  autopay: string;
  schedulePayment: string;
};

/**
 * Checks a biller that a customer adds or changes, and returns it as the bank stores it. The current payment method can stay, even if the
 * biller no longer accepts it.
 */
function kept(body: Sent, user: User, before?: RegisteredBiller) {
  const biller = findOrRefuse(billers, body.billerId);
  if (registeredBy(user).some((other) => other.billerNickName === body.billerNickName && other.id !== before?.id))
    refuse("PERN_BIL_0002", say`${body.billerNickName} is already in use. Please give a different nickname.`);
  const missing = biller.specifications.find(
    ({ id, required }) => required && !body.relationshipDetails.some(({ labelId }) => labelId === id),
  );
  if (missing) refuse("PERN_BIL_0003", say`${missing.label} is missing.`);
  const instructed = body.autopay === "true" || body.schedulePayment === "true";
  const { paymentType, debitAccount } = body.autopayInstructions;
  const source = debitAccount?.value;
  if (instructed && !source) refuse("PERN_BIL_0004", "An auto pay or schedule needs an account or card.");
  const isHeld = (before?.autopay || before?.schedulePayment) && paymentType === before.autopayInstructions.paymentType;
  if (instructed && !isHeld && !biller.paymentMethodsList.some((method) => method.paymentType === (paymentType as SourceKind)))
    refuse("PERN_BIL_0005", "The biller doesn't accept this payment method.");
  if (instructed)
    checkSource({ paymentType: paymentType!, debitAccount: identifier(source!), partyId: user.party.id.value, isAutomatic: true });
  return { ...body, autopay: body.autopay === "true", schedulePayment: body.schedulePayment === "true" };
}

/**
 * A registration as it's returned, with the day by which its bill will be paid if that is scheduled. While the card that pays automatically
 * is blocked, its key is missing.
 */
function toAnswer(registration: RegisteredBiller) {
  const { ebill, autopayInstructions, ...answer } = toRegistration(registration);
  const { value, displayValue } = autopayInstructions.debitAccount ?? {};
  return {
    ...answer,
    autopayInstructions: isUnusable(value) ? { ...autopayInstructions, debitAccount: { displayValue } } : autopayInstructions,
    ebill: ebill && { ...ebill, payOn: payOn(registration) },
  };
}

const discriminator = "BILLER_MAINTENANCE";
const address = "registeredBillers/{billerRegistrationId}";

export default [
  get("registeredBillers", ({ user }) => ({ billerRegistrationDTOs: registeredBy(user).map(toAnswer) })),
  get("registeredBillers/userDetails", ({ user }) => ({
    billerRegistrationDTOs: registeredBy(user).map(({ id, billerNickName }) => ({ id, billerNickName })),
  })),
  get(address, ({ user, billerRegistrationId }) => ({ billerRegistration: toAnswer(registrationOf(user, billerRegistrationId)) })),
  task(
    "EB_M_CBR",
    "Add Biller",
    post("registeredBillers", takes, ({ user, body }) => {
      const registration = {
        customerName: "",
        ...kept(body, user),
        id: digits(8),
        partyId: user.party.id.value,
        createdBy: user.userName,
        registeredOn: now().toISOString(),
        registrationStatus: "APPROVED" as const,
      };
      registeredBillers.push(registration as RegisteredBiller);
      return { billerRegistration: toRegistration(registration as RegisteredBiller) };
    }),
    { discriminator },
  ),
  task(
    "EB_M_UBR",
    "Manage Biller",
    [
      put(address, { ...takes, billerRegistrationId: "text" }, ({ user, body: { billerRegistrationId: id, ...body } }) => {
        const registration = registrationOf(user, id);
        change(registration, kept(body, user, registration) as Partial<RegisteredBiller>);
        return { billerRegistration: toRegistration(registration) };
      }),
      remove(address, ({ user, billerRegistrationId }) => {
        const { id, autopay, schedulePayment, autopayInstructions } = registrationOf(user, billerRegistrationId);
        const { debitAccount, endDate, startDate, frequency } = autopayInstructions;
        const last = frequency === "ONE_TIME" ? startDate : endDate;
        if (!isUnusable(debitAccount?.value) && (autopay || (schedulePayment && !(last && last < now().toISOString()))))
          refuse("PERN_BIL_0006", "Please close the auto pay/scheduled pay currently set up for this biller before deleting.");
        discard(registeredBillers, id);
      }),
    ],
    {
      discriminator,
      lists: ({ user, billerRegistrationId, body = registrationOf(user, billerRegistrationId) }) => ({
        creditAccountName: body.billerNickName,
      }),
    },
  ),
];
