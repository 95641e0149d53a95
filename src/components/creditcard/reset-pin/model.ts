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

type Post = (body: object, options: { headers?: { TOKEN_ID: string }; repeatable?: boolean }) => Promise<Answer>;

const post =
  <Url extends string>(url: Url, ...values: Values<Url>): Post =>
  (body, options) =>
    baseService.add({ url, body, ...options }, ...values);

/** The calls that check a card and set its PIN. */
interface PinCalls {
  validation: Post;
  pin: Post;
}

export const creditCardPinCalls = (creditCardId: string): PinCalls => ({
  validation: post("accounts/cards/credit/{creditCardId}/validation", { creditCardId }),
  pin: post("accounts/cards/credit/{creditCardId}/pin", { creditCardId }),
});

export const debitCardPinCalls = (accountId: string, cardNo: string): PinCalls => ({
  validation: post("accounts/demandDeposit/{accountId}/debitCards/{cardNo}/validation", { accountId, cardNo }),
  pin: post("accounts/demandDeposit/{accountId}/debitCards/{cardNo}/pin/reset", { accountId, cardNo }),
});

/** Checks the card's details. If they are right, the bank sends a code for the next step. */
export const validateCardDetails = (details: CardDetails, { validation }: PinCalls): Promise<Answer> =>
  validation(details, { repeatable: true });

export async function resetPin({ pin, dob }: PinReset, code: string, calls: PinCalls): Promise<Answer<{ serviceID?: string }>> {
  const [secret] = await encrypt(pin);
  return calls.pin({ pin: secret, dob }, { headers: { TOKEN_ID: code } });
}
