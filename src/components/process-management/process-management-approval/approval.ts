/*
 * Tells, for three kinds of transactions, which page reviews them and how to apply again with the
 * contents of an earlier one. For facilities, a chosen part of the contents goes into a fresh
 * form. For loans, `applyingForLoan` first fetches the segments.
 */
import type { Amount } from "@/base-models/values";
import { applyingAnew, segments } from "@/components/credit-facility/apply";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { LoanType } from "../loan-products";
import type { Stored } from "./process-management-approval.screen";

/**
 * The same page reviews new facilities, amendments and loans, and tells them apart by their
 * contents.
 */
const review = "process-management-approval";

/** Returns the contents of the application, without the details that are only meant for approvers. */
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
    // The product and the segments have to follow the spread, as they replace those of a new
    // facility.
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
    // Takes the amount out, so that it doesn't get into the contents of the new application. The
    // unused `_` merely receives it.
    again: async (dashboard: DashboardContext, { amount: _, ...data }: Stored & { requestType: LoanType; amount?: Amount }) => {
      const { applyingForLoan } = await import("../loan-products"); // the sandbox loads this file, too, but no pages
      // The contents are handed over in the place of a draft's, which is how the form comes to be
      // filled in. No draft name is given.
      return dashboard.loadComponent("segment-container", await applyingForLoan(data.requestType, { refId: "", payload: { json: data } }));
    },
  },
} satisfies Reviews;
