import { observable } from "mobx";
import { viewModel } from "@/framework/screen";
import { sendUserId } from "./model";

export const userRecoveryInfo = () =>
  viewModel({
    details: observable({ emailId: "", dateOfBirth: "" }),
    /** True if the bank has sent the user ID. */
    verification: false,

    async verify() {
      await sendUserId(this.details);
      this.verification = true;
    },
  });
