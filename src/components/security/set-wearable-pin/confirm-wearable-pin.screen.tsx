/*
 * Asks for the watch PIN a second time and starts the enrolment, then replaces the form with a
 * success banner as soon as `done` is set. It has no model of its own but works on that of the
 * screen that loaded it, which is how the rule can compare the entry with `vm.setPin`. An entry
 * that differs is stopped by that rule, so `enroll` doesn't compare again. Cancelling leaves the
 * module.
 */
import { Button } from "@mantine/core";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as pinTexts } from "../set-sms-banking-pin.texts";
import { nls } from "./confirm-wearable-pin.texts";
import { length, type SetWearablePin } from "./view-model";

export default childScreen<SetWearablePin>((vm, dashboard) =>
  vm.done ? (
    <>
      <OutcomeBanner title={generic.common.SUCCESS}>{pinTexts.pinSuccessfullySetup}</OutcomeBanner>
      <Button size="md" onClick={() => dashboard.switchModule()}>
        {generic.common.ok}
      </Button>
    </>
  ) : (
    <FormPage submit={nls.proceed} onSubmit={vm.enroll} onCancel={() => dashboard.switchModule()}>
      <FormSection help={nls.pleaseAllow}>
        <CodeField
          label={nls.confirmPin}
          length={length}
          secret
          autoFocus
          incomplete={nls.numberMsg}
          rule={(pin) => pin !== vm.setPin && nls.pinDidntMatch}
          {...field(vm, "confirmPin")}
        />
      </FormSection>
    </FormPage>
  ),
);
