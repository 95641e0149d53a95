import { configuration } from "@/base-models/constants/constants";
import { encrypt } from "@/base-models/plugins/encrypt";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Proven } from "../user-credentials/view-model";
import { createLogIn } from "./model";

export const userCreationFinal = ({ rootModel: { hasCard, header, registrationId }, dashboard }: ComponentParams<object, Proven>) =>
  viewModel({
    /** Only a debit card opens the way to a transaction password. */
    hasCard,
    newPassword: "",
    tpinChange: false,
    newTPin: "",
    agreed: "",
    /** The new user ID. */
    username: "",

    opened() {
      if (!registrationId) return toLogin(); // opened without the steps before
      dashboard.headerName = header;
    },
    closed() {
      this.newPassword = "";
      this.newTPin = "";
    },
    tpinChangeHandler() {
      this.newTPin = "";
    },
    async signUp() {
      const typed = [this.newPassword, ...(this.newTPin ? [this.newTPin] : [])];
      const [password = "", txnPassword = ""] = configuration.authenticator === "QUMAAuthenticator" ? await encrypt(typed, "bare") : typed;
      const { username } = await createLogIn({ password, txnPassword, registrationId });
      this.newPassword = "";
      this.newTPin = "";
      this.username = username;
    },
  });
