import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { UnlockMode } from "../unlock-user-id/modes";

/** The bank wants a one-time code for this. */
export const userIdRecoveryRequest = (userId: string, { finish }: UnlockMode, registrationId: string): Promise<Answer> =>
  baseService.add({ url: finish, version: "cz/v1", data: JSON.stringify({ registrationId }) }, { userId });
