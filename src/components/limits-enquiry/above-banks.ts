import { nls } from "./user-limit.texts";

const { messages } = nls.limitsInquiry;

/** What is wrong with a limit of one's own that is higher than the bank's. */
export const aboveBanks = {
  DAILY: { amount: messages.validFormatAmount, count: messages.validFormatCount },
  MONTHLY: { amount: messages.validFormatAmountMonthly, count: messages.validFormatCountMonthly },
};
