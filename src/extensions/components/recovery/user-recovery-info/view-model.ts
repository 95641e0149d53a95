/*
 * Checks the customer's details behind a captcha and passes them on to the confirmation screen.
 */
import { captcha } from "@/framework/elements/api/access/captcha";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { bankNumber, newMobileNumber } from "@/framework/elements/api/fields/mobile-number";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { checkCustomer } from "./model";

export const userRecoveryInfo = ({ dashboard }: ComponentParams) =>
  viewModel({
    partyId: "",
    mobile: newMobileNumber(),
    captcha: captcha(),

    async verify() {
      // Built once and used twice, so the next screen asks for user IDs with exactly the details
      // checked here.
      const transferData = { partyId: this.partyId, mobileNumber: bankNumber(this.mobile) };
      const holder = await this.captcha.guard(async () => {
        await openVisitorSession();
        return checkCustomer(transferData);
      });
      // Without an answer from the guarded request, the customer stays on this form.
      if (holder) dashboard.loadComponent("user-recovery-info-verify", { transferData });
    },
  });
