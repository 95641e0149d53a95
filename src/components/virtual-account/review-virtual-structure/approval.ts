/*
 * Links the tasks for creating, changing and deleting a structure to one review. The first two can
 * also reopen the form with the data that was sent.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { VirtualStructure } from "@/records/virtual-accounts";

const review = "review-virtual-structure" as const;
const form = "virtual-account-structure-create";

/**
 * Turns a missing real account or account group into an empty string.
 */
const sentOf = ({ structureCode, structureDesc, realAccountNo, accountGroupId, interestCalcReqd, accounts }: VirtualStructure) => ({
  structureCode,
  structureDesc,
  realAccountNo: realAccountNo ?? "",
  accountGroupId: accountGroupId ?? "",
  interestCalcReqd,
  accounts,
});

export default {
  VAMS_M_CVAS: {
    review,
    again: (dashboard: DashboardContext, data: VirtualStructure) => dashboard.loadNamed(form, { sentBack: sentOf(data) }),
  },
  VAMS_M_UVAS: {
    review,
    // Passes the code separately as well, which the creation above doesn't do.
    again: (dashboard: DashboardContext, data: VirtualStructure) =>
      dashboard.loadNamed(form, { structureCode: data.structureCode, sentBack: sentOf(data) }),
  },
  VAMS_M_DVAS: review,
} satisfies Reviews;
