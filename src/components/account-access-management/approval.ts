/*
 * Links four request codes to the screen that reviews each of them and to one shared function that
 * reopens the form. That function finds its target from the data of the request, not from the
 * code, so the entries differ only in `review`.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { AccessSubject } from "@/records/account-access";

/** Opens the form with the entries of a request that was sent back. */
const again = async (dashboard: DashboardContext, data: Partial<AccessSubject> & Partial<Record<string, unknown>>) => {
  // Imported on call, so that using the map below doesn't load these modules.
  const [{ levelOf }, { accessListOf }, { accessSubjectOf }] = await Promise.all([
    import("./levels"),
    import("@/records/access-levels"),
    import("@/records/parties"),
  ]);
  // `accessListOf` names the property of `data` that holds the requested entries.
  return dashboard.loadNamed(levelOf(data).screen, { ...(await accessSubjectOf(data)), isEdited: true, wanted: data[accessListOf(data)] });
};

export default {
  AC_M_CAS: { review: "review-party-access-management", again },
  AC_M_CLS: { review: "review-linked-party-access-management", again },
  AC_M_UAS: { review: "review-user-access-management", again },
  AC_M_ULS: { review: "review-linked-user-access-management", again },
} satisfies Reviews;
