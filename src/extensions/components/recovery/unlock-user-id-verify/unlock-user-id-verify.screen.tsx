/*
 * Asks the user to check the mobile number, then shows the result on the same screen. Confirming
 * runs `vm.verify`, and when that sets `isDone`, the form gives way to the message and the way to
 * the login page. If the request fails, `isDone` stays false and the form remains. The heading and
 * the final message come from `vm.mode`, so unlocking and activating share this markup.
 */
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../unlock-user-id.texts";
import { unlockUserIdVerify } from "./view-model";

const { buttons, details, header, messages } = nls;

/** Unlocks or activates a user ID, after the user has entered the code from their phone. */
export default screen(
  unlockUserIdVerify,
  (vm, dashboard) =>
    vm.isDone ? (
      <ReadyToLogin title={header.success} login={messages.clickHere}>
        {vm.mode.done}
      </ReadyToLogin>
    ) : (
      <FormPage submit={buttons.confirmButton} onSubmit={vm.verify} onCancel={toLogin} onBack={dashboard.hideDetails}>
        <Rows rows={[{ label: details.mobileNumber, value: vm.mobileNumber }]} />
        <p>{messages.confirmmobilenumber}</p>
        <p>{messages.regenerate}</p>
        <p>{messages.contactBranch}</p>
      </FormPage>
    ),
  { heading: ({ mode }) => mode.header },
);
