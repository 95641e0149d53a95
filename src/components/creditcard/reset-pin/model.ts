import { encrypt } from "@/base-models/plugins/encrypt";
import type { Answer, Values } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

/** The details that are printed on a card. */
export interface CardDetails {
  /** Month and year have two digits each. */
  expiryMonth: string;
  expiryYear: string;
  cvv: string;
}

interface PinReset {
  pin: string;
  dob: string;
}

export const newCardDetails = (): CardDetails => ({ expiryMonth: "", expiryYear: "", cvv: "" });
export const newPinReset = (): PinReset => ({ pin: "", dob: "" });

type Post = (body: object, headers?: { TOKEN_ID: string }) => Promise<Answer>;

const post =
  <Url extends string>(url: Url, ...values: Values<Url>): Post =>
  (body, headers) =>
    baseService.add({ url, body, headers, repeatable: url.endsWith("/validation") }, ...values);

/** The calls that check a card and set its PIN. */
interface CardPlace {
  validation: Post;
  pin: Post;
}

export const creditCardPlace = (creditCardId: string): CardPlace => ({
  validation: post("accounts/cards/credit/{creditCardId}/validation", { creditCardId }),
  pin: post("accounts/cards/credit/{creditCardId}/pin", { creditCardId }),
});

export const debitCardPlace = (accountId: string, cardNo: string): CardPlace => ({
  validation: post("accounts/demandDeposit/{accountId}/debitCards/{cardNo}/validation", { accountId, cardNo }),
  pin: post("accounts/demandDeposit/{accountId}/debitCards/{cardNo}/pin/reset", { accountId, cardNo }),
});

/** Checks the card's details. If they are right, the bank sends a code for the next step. */
export const validateCardDetails = (details: CardDetails, { validation }: CardPlace): Promise<Answer> => validation(details);

export async function resetPin({ pin, dob }: PinReset, code: string, place: CardPlace): Promise<Answer<{ serviceID?: string }>> {
  const [secret] = await encrypt(pin);
  return place.pin({ pin: secret, dob }, { TOKEN_ID: code });
}
