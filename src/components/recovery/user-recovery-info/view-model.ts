import { observable } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { userIdRecoveryRequest } from "./model";
import { nls } from "./texts";

export const userRecoveryInfo = ({ dashboard }: ComponentParams) =>
  observable(
    {
      details: { emailId: "", dateOfBirth: "" },
      /** The bank has sent the user ID. */
      verification: false,

      opened() {
        dashboard.headerName = nls.header.forgotUserName;
      },
      async verify() {
        await userIdRecoveryRequest(this.details);
        this.verification = true;
      },
    },
    {},
    { autoBind: true },
  );
