import { observable } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/forgot-user";
import { userIdRecoveryRequest } from "./model";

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
