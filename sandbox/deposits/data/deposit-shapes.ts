import { accountNumbered, accountOf, type PayoutInstruction } from "../../data/accounts";
import { identifier } from "../../data/parties";
import type { User } from "../../data/users";
import { refuse } from "../../server/refusal";
import { listOf, type Shaped } from "../../server/shape";

/** Forms send complete records. Fields that weren't filled in are empty. */
export const amount = { "amount?": "number", "currency?": "text" } as const;
export const account = { "value?": "text", "displayValue?": "text" } as const;
export const tenure = { "years?": "number", "months?": "number", "days?": "number" } as const;

export const payouts = listOf({
  "id?": "text",
  "type?": "text",
  "accountId?": account,
  "account?": "text",
  "branchId?": "text",
  "percentage?": "number",
  "payoutComponentType?": "text",
  "beneficiaryName?": "text",
  "bankName?": "text",
  "networkType?": "text",
  "clearingCode?": "text",
  "address?": { "line1?": "text", "line2?": "text", "city?": "text", "country?": "text" },
});

type SentPayout = Shaped<typeof payouts>[number];

/**
 * Turns a payout instruction from a form into the bank's record. Refused if the account can't be used, or if the holder or bank of an
 * account elsewhere is missing.
 */
export function payoutOf(user: User, sent: SentPayout = {}): PayoutInstruction {
  const type = (sent.type ?? refuse("PERN_TD_0011", "Please choose where the money should be paid.")) as PayoutInstruction["type"];
  const number = sent.accountId?.value || sent.account || refuse("PERN_TD_0011", "Please choose the account to credit.");
  if (type === "O") accountOf(user, number, "CSA");
  if (type === "I" && accountNumbered(number)?.status !== "ACTIVE")
    refuse("PERN_TD_0010", "There is no account with this number at the bank.");
  if (type === "E" && !(sent.beneficiaryName && sent.clearingCode)) refuse("PERN_TD_0012", "Please enter the account holder and the bank.");
  return {
    ...sent,
    type,
    accountId: identifier(number),
    account: number,
    branchId: type === "E" ? undefined : number.slice(0, 4),
    percentage: sent.percentage ?? 100,
    payoutComponentType: sent.payoutComponentType === "I" ? "I" : "P",
  };
}
