import type { Account } from "@/records/accounts";
import type { MerchantRequest } from "@/records/merchants";
import { nls } from "@/resources/nls/account-input";

/** Some merchants take money only from the account that they know the customer by. */
export function objectionTo(account: Account, { fldAcctNo, userAccountFlag }: Partial<MerchantRequest>): string | undefined {
  const isOther = fldAcctNo && userAccountFlag !== "N" && fldAcctNo.displayValue !== account.id.displayValue;
  return isOther ? nls.invalidEpiAccount : undefined;
}
