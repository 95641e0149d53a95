/*
 * Leads the reset from code to password to done, for the user and registration found on the
 * previous page.
 */
import { encrypt } from "@/base-models/plugins/encrypt";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { UserInformation } from "../user-information/view-model";
import { changePassword } from "./model";

export const resetPassword = ({ rootModel: information, dashboard }: ComponentParams<object, UserInformation>) => {
  // Remembers the username that the code was requested for, so `opened` can notice a later change.
  const { userId, response } = information;
  return viewModel({
    registrationId: response!.registrationId,
    step: "code" as "code" | "password" | "done",
    newPassword: "",

    opened() {
      // The user has gone back, entered another username, and gone forward again.
      if (information.userId !== userId) dashboard.hideDetails();
    },
    closed() {
      // Keeps the typed password from outliving the page.
      this.newPassword = "";
    },
    confirmed() {
      this.step = "password";
    },
    async submit() {
      const [newPassword] = await encrypt(this.newPassword);
      await changePassword({ userId, newPassword, registrationId: this.registrationId });
      // Reached only after success; a failed call leaves the step and the entry as they were.
      this.newPassword = "";
      this.step = "done";
    },
  });
};
