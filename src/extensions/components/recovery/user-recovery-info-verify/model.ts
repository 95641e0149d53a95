import { baseService } from "@/base-models/service-base";
import type { CustomerDetails } from "../user-recovery-info/model";

/** The customer's user IDs, for which the bank wants a one-time code. */
export const fetchUserIds = (details: CustomerDetails): Promise<{ userNames?: string[] }> =>
  baseService.add({ url: "credentials/forgotUserId", repeatable: true, version: "cz/v1", body: details });
