import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { type DebitCard, fetchDebitCard } from "@/records/debit-cards";
import { nls } from "@/resources/nls/card-replacement";

/** The way to another card in the place of a blocked one, where the bank has refused it at first. */
export const orderAgain = (card: Pick<DebitCard, "accountId" | "cardNo">): FollowUp => ({
  label: nls.replacement.name,
  main: true,
  opens: "reissue-card",
  onClick: async ({ dashboard }) => dashboard.loadComponent("reissue-card", { ...(await fetchDebitCard(card)) }),
});
