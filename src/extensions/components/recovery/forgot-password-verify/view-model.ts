/*
 * Completes a password reset that earlier steps prepared. The identification, the bank's answer
 * and the new password come from the root model shared with those steps, and the password stays
 * there only until it is set or this step closes.
 */
import { encrypt } from "@/base-models/plugins/encrypt";
import type { Identifier } from "@/base-models/values";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "../forgot-password.texts";
import { documents } from "../identification/identification";
import type { PasswordReset } from "../user-information/view-model";
import { forgotPasswordConfirm } from "./model";

export const forgotPasswordVerify = ({ rootModel: reset, dashboard }: ComponentParams<object, PasswordReset>) => {
  const { identificationType, identificationValue } = reset.identification;
  const { userId, regId, aadharI, dbcardI } = reset.initiated;
  /** The bank returns these numbers masked. Others are shown as they were typed. */
  const masked: Partial<Record<typeof identificationType, Identifier>> = { AADHAAR: aadharI, DEBITCARD: dbcardI };
  // For a PAN or passport there is no masked entry, so the typed number is shown.
  return viewModel({
    userId,
    document: { label: documents[identificationType].label, value: masked[identificationType] ?? identificationValue },
    isDone: false,

    opened() {
      if (!reset.newPassword) dashboard.hideDetails(); // the password was cleared when the user went back, before going forward again
    },
    closed() {
      reset.newPassword = "";
    },
    // The order matters: the password is encrypted and the visitor session opened before the
    // request is sent. If one of these calls fails, the password is kept and "isDone" stays false,
    // so the user can confirm again.
    async verify() {
      const [pwd] = await encrypt(reset.newPassword);
      await openVisitorSession();
      await forgotPasswordConfirm({ regId, pwd });
      reset.newPassword = "";
      dashboard.headerName = nls.headerNameConfirm;
      this.isDone = true;
    },
  });
};
