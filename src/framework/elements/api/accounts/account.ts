import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-input";

/** Returns an account's masked number, with its nickname if it has one. */
export const accountText = ({ id, accountNickname: nickname }: Account): string =>
  format(nickname ? nls.displayContent : nls.displayContentCustom2, { displayValue: id.displayValue, nickname });

/**
 * Returns the available balance or, for a loan, the outstanding amount. Some banks return both for every account, with zero for the one
 * that doesn't apply.
 */
export const balanceOf = ({ outstandingAmount, availableBalance }: Account): Amount | undefined =>
  outstandingAmount?.amount ? outstandingAmount : (availableBalance ?? outstandingAmount);
