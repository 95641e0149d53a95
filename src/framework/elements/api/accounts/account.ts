import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import { nls } from "@/resources/nls/account-input";

/** The masked number, with the name that the customer has given the account. */
export const accountText = ({ id, accountNickname: nickname }: Account): string =>
  format(nickname ? nls.displayContent : nls.displayContentCustom2, { displayValue: id.displayValue, nickname });

/** What is there to use or, of a loan, what is left to pay. Some banks tell both of every account, the one that it doesn't have as zero. */
export const balanceOf = ({ outstandingAmount, availableBalance }: Account): Amount | undefined =>
  outstandingAmount?.amount ? outstandingAmount : (availableBalance ?? outstandingAmount);
