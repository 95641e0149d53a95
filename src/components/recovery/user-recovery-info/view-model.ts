import { observable } from "mobx";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { userIdRecoveryRequest } from "./model";
import { nls } from "./texts";

export const userRecoveryInfo = ({ dashboard }: ComponentParams) =>
  viewModel({
    details: observable({ emailId: "", dateOfBirth: "" }),
    /** The bank has sent the user ID. */
    verification: false,

    opened() {
      dashboard.headerName = nls.header.forgotUserName;
    },
    async verify() {
      await userIdRecoveryRequest(this.details);
      this.verification = true;
    },
  });
