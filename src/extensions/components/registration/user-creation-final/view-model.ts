import { encryptPasswords } from "@/base-models/plugins/encrypt";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { Proven } from "../user-credentials/view-model";
import { createLogIn } from "./model";

export const userCreationFinal = ({ rootModel: { hasCard, header, registrationId }, dashboard }: ComponentParams<object, Proven>) =>
  viewModel({
    /** True if the user is identified by a debit card. Only then can they set a transaction password. */
    hasCard,
    newPassword: "",
    tpinChange: false,
    newTPin: "",
    agreed: "",
    /** The new user ID. Empty until the user is registered. */
    username: "",

    opened() {
      if (!registrationId) return toLogin(); // opened without the previous steps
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
      const [password, tpin] = await encryptPasswords([this.newPassword, this.newTPin], "bare");
      const { username } = await createLogIn({ password, txnPassword: this.newTPin && tpin, registrationId });
      this.newPassword = "";
      this.newTPin = "";
      this.username = username;
    },
  });
