/*
 * Shows an application as a wizard with one step per segment of the view model, plus a button that
 * saves it as a draft. That button only sets `vm.naming`, which opens a dialog for the name, and
 * the dialog's form then calls `vm.saveAsDraft`.
 */
import { Button } from "@mantine/core";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { Modal } from "../display/modal";
import { field } from "../fields/field";
import { TextField } from "../fields/text-field";
import { FormPage } from "../forms/form-page";
import { FormWizard } from "../forms/form-wizard";
import { SegmentForm } from "../forms/segment";
import { nls } from "./texts";
import { segmentContainer } from "./view-model";

export default screen(segmentContainer, (vm) => {
  // Serves both the dialog's close and the form's cancel. It resets only the flag, not
  // `productData.draftName`.
  const closeDraft = () => {
    vm.naming = false;
  };
  return (
    <>
      <FormWizard
        free
        progress={vm.progress}
        submit={nls.saveAndReview}
        onSubmit={vm.review}
        steps={vm.segments.map(({ id, label }) => ({
          id,
          label,
          // The handler is looked up when the step is kept, not when the steps are built, so one
          // that is set later still counts. Without a handler, the result is undefined.
          keep: () => vm.successHandler?.(),
          content: () => <SegmentForm name={id} application={vm} />,
        }))}
        more={
          <Button
            variant="default"
            size="md"
            onClick={() => {
              vm.naming = true;
            }}
          >
            {nls.saveAsDraft}
          </Button>
        }
      />
      {vm.naming && (
        <Modal title={nls.saveAsDraft} size="sm" onClose={closeDraft}>
          <FormPage submit={generic.common.save} onSubmit={vm.saveAsDraft} onCancel={closeDraft}>
            <TextField label={nls.draftName} required maxLength={50} autoFocus {...field(vm.productData, "draftName")} />
          </FormPage>
        </Modal>
      )}
    </>
  );
});
