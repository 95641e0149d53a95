import type { Identifier } from "@/base-models/values";
import { expiryOf, pins, prove, secrets } from "../data/cards";
import type { User } from "../data/users";
import { checkCode, sendCode } from "../server/factor";
import { refuse } from "../server/refusal";
import { post, task } from "../server/resource";
import { stored } from "../server/state";
import { creditCardOf } from "./credit-cards";
import { debitCardOf, usable } from "./debit-cards";

/** Keys of the cards whose holder has entered the right card details and can now set a PIN. */
const proven = stored(() => new Set<string>());

const details = { expiryMonth: "text", expiryYear: "text", cvv: "text" } as const;
const reset = { pin: "secret", dob: "date" } as const;

interface Card {
  id: Identifier;
  expiryDate: string;
}

/** Checks the card's details. If they are right, a code is sent, which the holder needs to set the new PIN. */
function validate(user: User, { id, expiryDate }: Card, given: { expiryMonth: string; expiryYear: string; cvv: string }): void {
  prove(id, given.cvv === secrets.cvv && given.expiryMonth + given.expiryYear === expiryOf({ expiryDate }));
  proven.add(id.value);
  sendCode(user.userName, "New card PIN", `PIN ${id.value}`);
}

function setPin(user: User, { id }: Card, { pin, dob }: { pin: string; dob: string }, headers: Headers): void {
  if (!proven.has(id.value)) refuse("PERN_CRD_0010", "Please enter the card's details first.");
  if (!/^\d{4}$/.test(pin)) refuse("PERN_CRD_0011", "A PIN has four digits.");
  prove(id, dob.slice(0, 10) === user.party.personalDetails.birthDate);
  checkCode(`PIN ${id.value}`, headers.get("TOKEN_ID")); // last, because a right code works only once
  pins.set(id.value, pin);
  proven.delete(id.value);
}

function creditCard(user: User, creditCardId: string): Card {
  const { creditCard, cardStatus, expiryDate } = creditCardOf(user, creditCardId);
  if (cardStatus !== "ACT") refuse("PERN_CCD_0001", "This card isn't active.");
  return { id: creditCard, expiryDate };
}

function debitCard(user: User, accountId: string, cardNo: string): Card {
  const card = usable(debitCardOf(user, accountId, cardNo));
  return { id: card.cardNo, expiryDate: card.expiryDate };
}

const credit = "accounts/cards/credit/{creditCardId}" as const;
const debit = "accounts/demandDeposit/{accountId}/debitCards/{cardNo}" as const;

/** The code that is sent is the second factor, and no one approves another user's PIN. */
export default task(
  "CC_N_RSP",
  "Card PIN Reset",
  [
    post(`${credit}/validation`, details, ({ user, creditCardId, body }) => validate(user, creditCard(user, creditCardId), body)),
    post(`${credit}/pin`, reset, ({ user, creditCardId, body, headers }) => setPin(user, creditCard(user, creditCardId), body, headers)),
    post(`${debit}/validation`, details, ({ user, accountId, cardNo, body }) => validate(user, debitCard(user, accountId, cardNo), body)),
    post(`${debit}/pin/reset`, reset, ({ user, accountId, cardNo, body, headers }) =>
      setPin(user, debitCard(user, accountId, cardNo), body, headers),
    ),
  ],
  { approval: false, challenge: false },
);
