/*
 * Sets the password under the registration ID that the earlier steps obtained.
 */
import { encryptPasswords } from "@/base-models/plugins/encrypt";
import type { Proven } from "@/extensions/components/registration/user-credentials/view-model";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { createLogIn } from "./model";

export const userInfoFinal = ({ rootModel: { header, registrationId }, dashboard }: ComponentParams<object, Proven>) =>
  viewModel({
    newPassword: "",
    agreed: "",
    showFinalMessage: false,

    opened() {
      if (!registrationId) return toLogin(); // opened without the previous steps
      dashboard.headerName = header;
    },
    // Covers users who leave without finishing, so that the password does not stay in the view
    // model.
    closed() {
      this.newPassword = "";
    },
    async signUp() {
      // The result is a list, from which the single password is taken.
      const [password] = await encryptPasswords(this.newPassword);
      await createLogIn({ password, registrationId });
      // Reached only if the bank accepts; after a failure, the entry stays in the form.
      this.newPassword = "";
      this.showFinalMessage = true;
    },
  });
