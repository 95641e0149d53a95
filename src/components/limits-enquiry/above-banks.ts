import { nls } from "./user-limit.texts";

const { messages } = nls.limitsInquiry;

/** The errors for a user's own limit that is higher than the bank's. */
export const aboveBanks = {
  DAILY: { amount: messages.validFormatAmount, count: messages.validFormatCount },
  MONTHLY: { amount: messages.validFormatAmountMonthly, count: messages.validFormatCountMonthly },
};
