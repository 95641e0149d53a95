/*
 * Sends the encrypted new password to the bank, under the ID of the reset that was begun earlier.
 */
import type { Encrypted } from "@/base-models/plugins/encrypt";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

export interface Reset {
  /**
   * Fills the placeholder in the address and is also part of the body.
   */
  regId: string;
  pwd: Encrypted;
}

export const forgotPasswordConfirm = (reset: Reset): Promise<Answer> =>
  baseService.add(
    {
      url: "resetpwd/reset/{regId}",
      version: "cz/v1",
      body: reset,
      unknownText: nls.changePassword.messages.mayBeChanged,
    },
    { regId: reset.regId },
  );
