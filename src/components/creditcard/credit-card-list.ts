import { baseService } from "@/framework/base-models/service-base";
import type { CreditCard } from "@/records/credit-cards";
import { cardList } from "./credit-card";

/** The customer's cards, for a widget. */
export const fetchCards = async (): Promise<readonly CreditCard[]> => {
  const answer = await baseService.fetchWidget({
    url: "accounts/cards/credit?expand=ALL",
    mockedUrl: "design-dashboard/data/accounts/financial-summary/cards",
  });
  return cardList().parser!(answer) as readonly CreditCard[];
};
