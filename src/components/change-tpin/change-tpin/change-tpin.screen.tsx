import { baseService } from "@/base-models/service-base";
import { nls as passwords } from "@/resources/nls/change-password";
import { tpinForm } from "../tpin-form";
import { nls } from "../transaction-password.texts";

/** For who knows the present transaction password. */
export default tpinForm({
  heading: nls.changeHeader,
  withCurrent: true,
  send: (tpin, currentTpin) =>
    baseService.update({
      url: "transactionPassword",
      version: "cz/v1",
      body: { currentTpin, tpin },
      repeatable: false, // the current one proves it only once
      unknownText: passwords.changePassword.messages.mayBeChanged,
    }),
});
