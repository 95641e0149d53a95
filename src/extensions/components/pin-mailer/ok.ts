import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as generic } from "@/resources/nls/generic";

/** There is nothing more to do about letters that are on their way. */
export const ok: FollowUp = { label: generic.common.ok, onClick: ({ dashboard }) => dashboard.switchModule() };
