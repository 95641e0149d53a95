import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** A way into the bank, such as its phone app. */
interface AccessPoint {
  accessPointId: string;
  /** Whether the customer lets it be used. */
  status: boolean;
  /** The customer is signed in by it now. */
  currentLoggedIn: boolean;
}

const resource = { url: "accessPointDetails", version: "cz/v1" } as const;

export const fetchAccessPoints = (): Promise<AccessPoint[]> => fetchList("accessPoints", { ...resource });

export const saveAccessPoints = (accessPoints: AccessPoint[]): Promise<Answer> =>
  baseService.update({ ...resource, body: { accessPoints } });
