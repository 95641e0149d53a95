import type { Amount } from "@/base-models/values";
import { applyingAnew, segments } from "@/components/credit-facility/apply";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { LoanType } from "../loan-products";
import type { Stored } from "./process-management-approval.screen";

const review = "process-management-approval";

/** What was filled in, without what only approvers are told. */
const payloadOf = ({ partyDemographics, facilityDetailsModel, collaterals, applicantDetails }: Stored) => ({
  partyDemographics,
  facilityDetailsModel,
  collaterals,
  applicantDetails,
});

export default {
  CF_N_NEW: {
    review,
    again: (dashboard: DashboardContext, data: Stored) =>
      dashboard.loadComponent("segment-container", { ...applyingAnew(), payload: payloadOf(data) }),
  },
  CF_N_AMD: {
    review,
    again: (dashboard: DashboardContext, data: Stored) =>
      dashboard.loadComponent("segment-container", {
        ...applyingAnew(),
        productId: "facilityAmend",
        dataSegments: segments.amendment,
        payload: payloadOf(data),
      }),
  },
  QZCLPM_AF_ILA: {
    review,
    again: async (dashboard: DashboardContext, { amount: _, ...data }: Stored & { requestType: LoanType; amount?: Amount }) => {
      const { applyingForLoan } = await import("../loan-products"); // a server reads this file, too, and knows no page
      return dashboard.loadComponent("segment-container", await applyingForLoan(data.requestType, { refId: "", payload: { json: data } }));
    },
  },
} satisfies Reviews;
