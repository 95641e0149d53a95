/*
 * Asks for the password and then, in a dialog, for permission to register the phone. Submitting
 * the form runs verify, which either fills the message above the form or sets asking, and that
 * opens the dialog. From there allow registers the phone and moves on to the chosen method.
 */
import { Alert, Button, Group } from "@mantine/core";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { securityLanding } from "./view-model";

/**
 * Closing the dialog counts as a refusal: it runs deny, just like the button, and so leaves the
 * page as well.
 */
export default screen(
  securityLanding,
  (vm, dashboard) => (
    <>
      {vm.message && (
        <Alert color="red" role="alert" mb="md">
          {vm.message}
        </Alert>
      )}
      <FormPage tracker={vm.fields} submit={nls.proceed} onSubmit={vm.verify} onCancel={dashboard.hideDetails}>
        <FormSection>
          <PasswordField label={nls.enterPassword} required autoFocus {...field(vm, "password")} />
        </FormSection>
      </FormPage>
      {vm.asking && (
        <Modal title={nls.verifyUser} size="sm" onClose={vm.deny}>
          <p>{nls.pleaseAllow}</p>
          <Group justify="end">
            <Button variant="default" onClick={vm.deny}>
              {nls.deny}
            </Button>
            <CallButton onClick={vm.allow} data-autofocus {...clickGuard}>
              {nls.allow}
            </CallButton>
          </Group>
        </Modal>
      )}
    </>
  ),
  { heading: nls.verifyUser },
);
