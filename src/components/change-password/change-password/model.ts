import type { EncryptedBare } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

/** Encrypted, except during the first login in a browser, where it is sent as entered. */
export type SentPassword = EncryptedBare | string;

export interface PasswordChange {
  /** Sent as entered during the first login in a browser, and otherwise encrypted. */
  oldPassword: SentPassword;
  /** Sent as entered during the first login in a browser, and otherwise encrypted. */
  changedPassword: SentPassword;
}

export const changePassword = (payload: PasswordChange): Promise<object> =>
  baseService.update({
    url: "me/credentials",
    body: payload,
    repeatable: false, // after the change the old password is wrong, and repeating it could lock the user out
    unknownText: nls.changePassword.messages.mayBeChanged,
  });
