import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** A way into the bank, such as its phone app. */
interface AccessPoint {
  accessPointId: string;
  /** Whether the customer lets it be used. */
  status: boolean;
  /** The customer is signed in by it now. */
  currentLoggedIn: boolean;
}

const resource = { url: "accessPointDetails", version: "cz/v1" } as const;

export const fetchAccessPoints = (): Promise<{ accessPoints?: AccessPoint[] }> => baseService.fetch({ ...resource });

export const saveAccessPoints = (accessPoints: AccessPoint[]): Promise<Answer> =>
  baseService.update({ ...resource, data: JSON.stringify({ accessPoints }) });
