/*
 * Asks for the PIN twice and, once the view model sets `done`, lays a success dialog over the
 * form. Closing the dialog and pressing its button both run `hideWarning`, which also leaves the
 * module. The fields themselves check only that the entries are complete; whether they are equal
 * is decided in `setPinProceed`.
 */
import { Button, Group } from "@mantine/core";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../set-sms-banking-pin.texts";
import { setSmsBankingPin } from "./view-model";

export default screen(
  setSmsBankingPin,
  (vm, dashboard) => {
    // Spread into both fields, so that they ask for the same number of digits and complain in the
    // same words.
    const code = { length: vm.maxlength, secret: true, incomplete: nls.numberMsg };
    return (
      <>
        <FormPage submit={nls.proceed} onSubmit={vm.setPinProceed} onCancel={null} onBack={dashboard.hideDetails}>
          <FormSection heading={nls.setResetPin}>
            <CodeField label={nls.setPin} autoFocus {...code} {...field(vm, "setPin")} />
            <CodeField label={nls.confirmPin} {...code} {...field(vm, "confirmPin")} />
          </FormSection>
        </FormPage>
        {vm.done && (
          <Modal title={generic.common.SUCCESS} size="sm" onClose={vm.hideWarning}>
            <p>{nls.pinSuccessfullySetup}</p>
            <Group justify="end">
              <Button onClick={vm.hideWarning} data-autofocus>
                {generic.common.ok}
              </Button>
            </Group>
          </Modal>
        )}
      </>
    );
  },
  { heading: nls.header },
);
