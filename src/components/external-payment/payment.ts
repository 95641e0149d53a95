import type { Reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Account } from "@/records/accounts";
import type { MerchantRequest } from "@/records/merchants";
import { nls } from "@/resources/nls/account-input";

/** Some merchants take money only from the account that they know the customer by. */
export function objectionTo(account: Account, { fldAcctNo, userAccountFlag }: Partial<MerchantRequest>): string | undefined {
  const isOther = fldAcctNo && userAccountFlag !== "N" && fldAcctNo.displayValue !== account.id.displayValue;
  return isOther ? nls.invalidEpiAccount : undefined;
}

/** Whoever only looks, or administers a company's users, doesn't pay for it. He is told once the request was read, or can't be. */
export const isBarred = (
  { viewsOnly }: Pick<DashboardContext, "viewsOnly">,
  { value, failed }: Pick<Reading<unknown>, "value" | "failed">,
): boolean => (viewsOnly || configuration.userSegment === "CORPADMIN") && (value !== undefined || failed);
