import type { FollowUp, OutcomeText } from "@/framework/elements/api/confirm-screen/confirmation";

/** Leads from a confirm screen to the module's overview. */
export const overview = (label: string): FollowUp => ({
  label,
  onClick: ({ dashboard }) => dashboard.switchModule("supply-chain-finance"),
});

/** Said of what was sent, also while it waits for an approver. */
export const initiated = (text: string): OutcomeText => ({ AUTO_AUTH: text, INITIATED: text });
