import { baseService } from "@/base-models/service-base";
import type { CustomerDetails } from "../user-recovery-info/model";

/** Returns the customer's user IDs. The bank requires a one-time code for this. */
export const fetchUserIds = (details: CustomerDetails): Promise<{ userNames?: string[] }> =>
  baseService.add({ url: "credentials/forgotUserId", repeatable: true, version: "cz/v1", body: details });
