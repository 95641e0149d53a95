import { baseService } from "@/base-models/service-base";
import { nls as passwords } from "@/resources/nls/change-password";
import { tpinForm } from "../tpin-form";
import { nls } from "../transaction-password.texts";

/** Changes the transaction password of a user who knows the current one. */
export default tpinForm({
  heading: nls.changeHeader,
  withCurrent: true,
  send: (tpin, currentTpin) =>
    baseService.update({
      url: "transactionPassword",
      version: "cz/v1",
      body: { currentTpin, tpin },
      repeatable: false, // after the change the current password is wrong
      unknownText: passwords.changePassword.messages.mayBeChanged,
    }),
});
