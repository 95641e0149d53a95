import { configuration } from "@/base-models/constants/constants";
import type { Identifier } from "@/base-models/values";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { greenDeposit } from "@/framework/elements/api/confirm-screen/follow-ups";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

const { actions } = confirmTexts.confirm;

const area = (defaultTab: string, applicationType: string, moduleURL: string, id: Identifier) => ({
  defaultTab,
  applicationType,
  moduleURL,
  id,
});

/** Returns the name of the page for a deposit. Companies have a page of their own. */
export const detailsPage = () => (configuration.userSegment === "CORP" ? "td-corporate-details" : "td-details");

/** A button for the confirmation that opens the deposit in the accounts area. */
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

/** Buttons for the confirmation: the deposit's page and, for retail customers, the certificate of a paperless deposit. */
export const depositFollowUps = (id: Identifier): FollowUp[] => [
  depositDetails(id),
  ...(configuration.userSegment === "RETAIL" ? [greenDeposit(id.value)] : []),
];
