/*
 * Creates the login for the registration started by the previous view model, whose
 * `registrationId` is read once, when this one is made.
 */
import { encrypt } from "@/base-models/plugins/encrypt";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { UserCredentials } from "../user-credentials/view-model";
import { createLogIn } from "./model";

export const userCreation = ({ rootModel: { registrationId } }: ComponentParams<object, UserCredentials>) =>
  viewModel({
    username: "",
    password: "",
    agreed: "",
    isDone: false,

    closed() {
      this.password = "";
    },
    async signUp() {
      const [password] = await encrypt(this.password);
      // If this fails, the lines below are skipped: the form stays open and keeps the password.
      await createLogIn({ username: this.username, password, registrationId });
      this.password = "";
      this.isDone = true;
    },
  });
