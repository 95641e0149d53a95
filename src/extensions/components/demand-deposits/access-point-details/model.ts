import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** A channel by which customers access the bank, such as its phone app. */
interface AccessPoint {
  accessPointId: string;
  /** True if the customer allows access by this channel. */
  status: boolean;
  /** True if the customer is currently logged in by this channel. */
  currentLoggedIn: boolean;
}

const resource = { url: "accessPointDetails", version: "cz/v1" } as const;

export const fetchAccessPoints = (): Promise<AccessPoint[]> => fetchList("accessPoints", { ...resource });

export const saveAccessPoints = (accessPoints: AccessPoint[]): Promise<Answer> =>
  baseService.update({ ...resource, body: { accessPoints } });
