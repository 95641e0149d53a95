import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/change-password";

export interface PasswordChange {
  oldPassword: string;
  changedPassword: string;
}

export const changePassword = (payload: PasswordChange): Promise<object> =>
  baseService.update({
    url: "me/credentials",
    body: payload,
    repeatable: false, // the old password proves it only once: who repeats it is locked out
    inDoubt: nls.changePassword.messages.mayBeChanged,
  });
