/*
 * Waits until the facility has been read, then shows a form with one choice, enabled or disabled,
 * and hands it to the view model on Submit. The form sends nothing itself: the view model either
 * moves on to the review or sets a message, which appears in a dialog until it is closed.
 */
import { Button, Group } from "@mantine/core";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { financialTransaction } from "./view-model";

const { addOnServices: labels } = nls;

/**
 * The review looks up its label here too, so both pages name a setting alike. The values are
 * booleans because they are compared with `enabled` by identity.
 */
export const states = [
  { value: true, label: labels.enabled },
  { value: false, label: labels.disabled },
];

export default screen(
  financialTransaction,
  (vm) => (
    <Loaded reading={vm.facility}>
      {() => (
        <>
          <FormPage sendsNothing submit={labels.submit} onSubmit={vm.review}>
            <FormSection>
              <RadioField label={labels.message1} options={states} {...field(vm, "wanted")} />
            </FormSection>
          </FormPage>
          {vm.message && (
            <Modal title={labels.message1} size="sm" onClose={vm.closeMessage}>
              <p>{vm.message}</p>
              <Group justify="end">
                <Button onClick={vm.closeMessage} data-autofocus>
                  {labels.okay}
                </Button>
              </Group>
            </Modal>
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: nls.addOnServices.cardHeading },
);
