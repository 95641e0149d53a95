import type { Reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Account } from "@/records/accounts";
import type { MerchantRequest } from "@/records/merchants";
import { nls } from "@/resources/nls/account-input";

/**
 * Returns an error message if the merchant only accepts money from the account by which they know the customer, and this is another one.
 */
export function objectionTo(account: Account, { fldAcctNo, userAccountFlag }: Partial<MerchantRequest>): string | undefined {
  const isOther = fldAcctNo && userAccountFlag !== "N" && fldAcctNo.displayValue !== account.id.displayValue;
  return isOther ? nls.invalidEpiAccount : undefined;
}

/**
 * True for users who can't pay, because they may only view or administer a company's users. They are only told once the request was read,
 * or couldn't be.
 */
export const isBarred = (
  { viewsOnly }: Pick<DashboardContext, "viewsOnly">,
  { value, failed }: Pick<Reading<unknown>, "value" | "failed">,
): boolean => (viewsOnly || configuration.userSegment === "CORPADMIN") && (value !== undefined || failed);
