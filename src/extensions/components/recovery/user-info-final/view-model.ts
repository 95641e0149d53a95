import type { AccountHolder } from "@/extensions/components/registration/user-credentials/view-model";
import { configuration } from "@/framework/constants/constants";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { encrypt } from "@/framework/plugins/encrypt";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { createLogIn, type ResetAnswer } from "./model";

/** Whether the new password is the transaction password already. The server's words for it stand in the message box. */
function isRefused({ status }: ResetAnswer): boolean {
  const failed = status?.result === "FAILED" || status?.message?.type === "ERROR";
  return failed && status?.message?.validationError?.[0]?.errorCode === "PERN_TPIN_LPWD_SAME";
}

export const userInfoFinal = ({ rootModel: { header, registrationId }, dashboard }: ComponentParams<object, AccountHolder>) =>
  viewModel({
    newPassword: "",
    agreed: false,
    showFinalMessage: false,

    opened() {
      if (!registrationId) return toLogin(); // opened without the steps before
      dashboard.headerName = header;
    },
    closed() {
      this.newPassword = "";
    },
    async signUp() {
      const { newPassword } = this;
      const isOwnServer = configuration.authenticator === "QUMAAuthenticator";
      const password = isOwnServer ? encodeURIComponent((await encrypt(newPassword))[0]!) : newPassword;
      if (isRefused(await createLogIn({ password, registrationId }))) return;
      this.newPassword = "";
      this.showFinalMessage = true;
    },
  });
