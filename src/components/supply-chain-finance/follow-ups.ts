import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";

/** Leads from a confirm screen to the module's overview. */
export const overview = (label: string): FollowUp => ({
  label,
  enters: "supply-chain-finance",
});
