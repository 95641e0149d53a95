import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as generic } from "@/resources/nls/generic";

/** Leads from the confirm screen to the dashboard, as nothing more needs to be done about the letters. */
export const ok: FollowUp = { label: generic.common.ok, onClick: ({ dashboard }) => dashboard.switchModule() };
