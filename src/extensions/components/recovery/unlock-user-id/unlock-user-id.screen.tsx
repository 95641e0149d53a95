import { toLogin } from "@/framework/elements/api/access/visitor";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { IdentificationFields } from "../identification/identification-fields";
import { unlockUserId } from "./view-model";

/** Asks whose user ID is to be unlocked or activated. */
export default screen(
  unlockUserId,
  (vm) => (
    <FormPage submit={vm.mode.action} onSubmit={vm.verify} onCancel={toLogin}>
      <IdentificationFields intro={vm.mode.intro} value={vm.identification} captcha={vm.captcha} />
    </FormPage>
  ),
  { heading: ({ mode }) => mode.header },
);
