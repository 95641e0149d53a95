import { observable } from "mobx";
import { viewModel } from "@/framework/screen";
import { userIdRecoveryRequest } from "./model";

export const userRecoveryInfo = () =>
  viewModel({
    details: observable({ emailId: "", dateOfBirth: "" }),
    /** The bank has sent the user ID. */
    verification: false,

    async verify() {
      await userIdRecoveryRequest(this.details);
      this.verification = true;
    },
  });
