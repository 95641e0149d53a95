/*
 * Compares the two entries of the SMS banking PIN and saves the PIN in the registration. `done`
 * becomes true only after the request has succeeded, so a failure never brings up the success
 * dialog.
 */
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "../set-sms-banking-pin.texts";
import { changeRegistration } from "../sms-and-missed-call-banking/model";

export const setSmsBankingPin = ({ rootModel, dashboard }: ComponentParams<object, { maxlength?: number }>) =>
  viewModel({
    setPin: "",
    confirmPin: "",
    maxlength: rootModel.maxlength ?? 4,
    done: false,

    closed() {
      this.setPin = "";
      this.confirmPin = "";
    },
    async setPinProceed() {
      // Returns before anything is sent and keeps both entries.
      if (this.setPin !== this.confirmPin) return showMessages(null, [nls.pinDidntMatch]);
      await changeRegistration({ pin: this.setPin });
      this.done = true;
    },
    hideWarning() {
      this.done = false;
      dashboard.switchModule();
    },
  });
