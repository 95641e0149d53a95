/*
 * Shows a dialog with the kinds of payee that the user may add, and loads the form of the chosen
 * one. The first kind is preselected, or an empty name if there is none. Each option's value is
 * the name of a form, so the choice goes to `loadNamed` as it stands.
 */
import { observable } from "mobx";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { addableKinds } from "./kinds";
import { nls } from "./texts";

interface Params {
  groupId?: string;
  onClose: () => void;
}

const { payee: texts } = nls.payments;

/** Asks for the type of payee to add, and opens its form. */
export default screen(
  ({ params, dashboard }: ComponentParams<Params>) => ({
    ...params,
    choice: observable({ form: addableKinds()[0]?.value ?? "" }),
    // Relies on `this`, so it's called as `vm.goOn()`. The dialog is closed before the form loads.
    async goOn() {
      params.onClose();
      await dashboard.loadNamed(this.choice.form, { groupId: params.groupId });
    },
  }),
  (vm) => (
    <Modal title={texts.header} size="sm" onClose={vm.onClose}>
      <FormPage sendsNothing submit={texts.ok} onSubmit={() => vm.goOn()} onCancel={null}>
        <RadioField label={texts.question} options={addableKinds()} {...field(vm.choice, "form")} />
      </FormPage>
    </Modal>
  ),
);
