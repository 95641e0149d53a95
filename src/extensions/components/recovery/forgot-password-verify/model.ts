import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface Reset {
  regId: string;
  /** Encrypted, and escaped as in an address. */
  pwd: string;
}

export const forgotPasswordConfirm = (reset: Reset): Promise<Answer> =>
  baseService.add({ url: "resetpwd/reset/{regId}", version: "cz/v1", data: JSON.stringify(reset) }, { regId: reset.regId });
