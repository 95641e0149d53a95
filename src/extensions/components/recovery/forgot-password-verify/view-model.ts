import { observable } from "mobx";
import { nls } from "@/extensions/resources/nls/forgot-password";
import type { Identifier } from "@/framework/dashboard-context";
import { openVisitorSession } from "@/framework/elements/api/visitor";
import { encrypt } from "@/framework/plugins/encrypt";
import type { ComponentParams } from "@/framework/screen";
import { documents } from "../identification/identification";
import type { UserInformation } from "../user-information/view-model";
import { forgotPasswordConfirm } from "./model";

export const forgotPasswordVerify = ({ rootModel: request, dashboard }: ComponentParams<object, UserInformation>) => {
  const { identificationType, identificationValue } = request.identification;
  const { userId, regId, aadharI, dbcardI } = request.responseInitiate!;
  /** The bank masks these numbers; the others stand as they were typed. */
  const masked: Partial<Record<typeof identificationType, Identifier>> = { AADHAAR: aadharI, DEBITCARD: dbcardI };
  return observable(
    {
      userId,
      document: { label: documents[identificationType].label, value: masked[identificationType] ?? identificationValue },
      isDone: false,

      opened() {
        dashboard.headerName = nls.headerNameVerify;
      },
      async verify() {
        const [password = ""] = await encrypt(request.newPassword);
        await openVisitorSession();
        await forgotPasswordConfirm({ regId, pwd: encodeURIComponent(password) });
        request.startAgain();
        dashboard.headerName = nls.headerNameConfirm;
        this.isDone = true;
      },
      backToInitiate() {
        request.startAgain();
        dashboard.hideDetails();
      },
    },
    { document: false },
    { autoBind: true },
  );
};
