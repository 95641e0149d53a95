import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { type DebitCard, fetchDebitCard } from "@/records/debit-cards";
import { nls } from "@/resources/nls/card-replacement";

/** A button for the confirmation if a card was blocked, but the bank refused to replace it. It opens the request for a replacement. */
export const orderAgain = (card: Pick<DebitCard, "accountId" | "cardNo">): FollowUp => ({
  label: nls.replacement.name,
  main: true,
  opens: "reissue-card",
  onClick: async ({ dashboard }) => dashboard.loadComponent("reissue-card", { ...(await fetchDebitCard(card)) }),
});
