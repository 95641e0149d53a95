import type { EncryptedBare } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

/** At the first login it travels as typed. */
export type SentPassword = EncryptedBare | string;

export interface PasswordChange {
  /** As typed where it is a step of the first login. */
  oldPassword: SentPassword;
  /** As typed where it is a step of the first login. */
  changedPassword: SentPassword;
}

export const changePassword = (payload: PasswordChange): Promise<object> =>
  baseService.update({
    url: "me/credentials",
    body: payload,
    repeatable: false, // the old password proves it only once: who repeats it is locked out
    unknownText: nls.changePassword.messages.mayBeChanged,
  });
