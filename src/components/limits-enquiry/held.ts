/*
 * Gathers somebody's limits from several services into one `Held`. Whose limits are wanted decides
 * the addresses first; then all requests run at the same time. The use of the limits may fail to
 * arrive, but a failure of any other request fails the whole call.
 */
import { baseService, fetchList } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { LimitPackage, LimitPeriodicity, LimitScope, LimitUse } from "@/records/limits";
import { fetchTaskGroups } from "@/records/transactions";
import type { Held } from "./levels";

/** Whose limits are asked for: the user's own or those of his party, or another user's. */
export type Whose = "user" | "party" | { userId: string };

const scopes: LimitScope[] = ["SINGLE", "GROUP", "GLOBAL"];
const periodicities: LimitPeriodicity[] = ["DAILY", "MONTHLY"];

interface Packages {
  limitPackageDTOList?: LimitPackage[];
}

/** What the bank knows of somebody's limits at a touch point, all of it or of some scopes, as it is now. */
export async function fetchHeld(whose: Whose, accessPointValue: string, wanted = scopes, entityType?: string): Promise<Held> {
  const values = { userId: typeof whose === "object" ? whose.userId : "" };
  // `own` is left undefined for another user, which later selects `ownOfUser` instead of
  // `packagesAt`.
  const [assigned, own, used] =
    typeof whose === "object"
      ? ["users/{userId}/assignedLimitPackage", undefined, "financialLimitUtilization/{userId}"]
      : [
          whose === "user" ? "me/assignedLimitPackage" : "me/party/assignedLimitPackage",
          "me/customLimitPackage",
          "financialLimitUtilization",
        ];

  // Sends one request for each wanted scope and joins the answers in that order. An answer without
  // a list counts as empty.
  const packagesAt = async (address: string) => {
    const answers = await Promise.all(
      wanted.map(
        (accessPointGroupType): Promise<Packages> =>
          baseService.fetch({ url: address as "{userId}", query: { accessPointValue, accessPointGroupType } }, values),
      ),
    );
    return answers.flatMap(({ limitPackageDTOList = [] }) => limitPackageDTOList);
  };
  // This request names no touch point or scope, unlike those above. `levelsOn` later picks the
  // packages that match a place.
  const ownOfUser = async () => {
    const { limitPackageDTOList = [] }: Packages = await baseService.fetch(
      { url: "users/{userId}/customLimitPackage", query: { isEffective: true } },
      values,
    );
    return limitPackageDTOList;
  };
  const usedIn = (accessPointGroupType: LimitScope, periodicity: LimitPeriodicity): Promise<LimitUse[]> =>
    fetchList(
      "limitUtilizationDTOs",
      {
        url: used as "{userId}",
        query: {
          entityType: entityType ?? (whose === "party" ? "PARTY" : "USER"),
          limitType: `PER#${periodicity}`,
          accessPointValue,
          accessPointGroupType,
        },
      },
      values,
    );

  // Three scopes and two periodicities make six requests for use. If one fails, `use` is undefined
  // as a whole, so that unknown use isn't taken for zero.
  const [packages, lowered, use, groups] = await Promise.all([
    packagesAt(assigned),
    own ? packagesAt(own) : ownOfUser(),
    unlessFailed(() => Promise.all(wanted.flatMap((scope) => periodicities.map((periodicity) => usedIn(scope, periodicity))))),
    fetchTaskGroups(),
  ]);
  // what a user has set for himself says nothing of his company's limits
  return { packages, own: whose === "party" ? [] : lowered, use: use?.flat(), groups };
}
