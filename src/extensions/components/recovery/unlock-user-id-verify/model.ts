import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { UnlockMode } from "../unlock-user-id/modes";

/** Unlocks or activates the user ID. The bank requires a one-time code for this. */
export const finishUnlocking = (userId: string, { finish }: UnlockMode, registrationId: string): Promise<Answer> =>
  baseService.add({ url: finish, version: "cz/v1", body: { registrationId } }, { userId });
