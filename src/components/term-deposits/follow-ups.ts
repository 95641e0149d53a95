import { configuration } from "@/base-models/constants/constants";
import type { Identifier } from "@/base-models/values";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { greenDeposit } from "@/framework/elements/api/confirm-screen/follow-ups";
import { nls } from "@/resources/nls/confirm-screen";

const { actions } = nls.confirm;

const area = (defaultTab: string, applicationType: string, moduleURL: string, id: Identifier) => ({
  defaultTab,
  applicationType,
  moduleURL,
  id,
});

/** Companies have a page of their own for a deposit. */
export const detailsPage = () => (configuration.userSegment === "CORP" ? "td-corporate-details" : "td-details");

/** Leads to the deposit that was just changed, in the accounts area. */
const depositDetails = (id: Identifier): FollowUp => ({
  label: actions.goToAccountDetails,
  opens: detailsPage(),
  onClick: ({ dashboard }) =>
    dashboard.loadComponent("manage-accounts", area(detailsPage(), "term-deposits", "deposit?module=CON&module=ISL", id)),
});

export const recurringDetails = (id: Identifier, label: string = actions.goToAccountDetails): FollowUp => ({
  label,
  opens: "rd-details",
  onClick: ({ dashboard }) =>
    dashboard.loadComponent("manage-accounts", area("rd-details", "recurring-deposit", "deposit?module=RD&taskCode=TD_N_RAS_RD", id)),
});

/** A deposit's page and, for people, its certificate. */
export const depositFollowUps = (id: Identifier): FollowUp[] => [
  depositDetails(id),
  ...(configuration.userSegment === "RETAIL" ? [greenDeposit(id.value)] : []),
];
