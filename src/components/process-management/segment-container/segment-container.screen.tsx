/*
 * Shows an application as a wizard with one step per segment, and over it a window that asks for a
 * draft's name or one that confirms the saved draft. The view model holds the state: naming and
 * savedDraft open the windows, and review takes the wizard's submit.
 */
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { SegmentForm } from "@/framework/elements/api/forms/segment";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { SavedDraft } from "./saved-draft";
import { nls } from "./texts";
import { segmentContainer } from "./view-model";

export default screen(segmentContainer, (vm) => {
  // Only hides the window. The field writes to productData, so a name that was typed is still
  // there next time.
  const closeDraft = () => {
    vm.naming = false;
  };
  return (
    <>
      <FormWizard
        free
        progress={vm.progress}
        entered={vm.entered}
        submit={nls.saveAndReview}
        onSubmit={vm.review}
        steps={vm.segments.map(({ id, label }) => ({
          id,
          label,
          // Looks the handler up when it's called, not when the steps are built, so one that is
          // set later counts too.
          keep: () => vm.successHandler?.(),
          content: () => <SegmentForm name={id} application={vm} />,
        }))}
        more={
          <CallButton variant="default" size="md" onClick={vm.nameDraft}>
            {nls.saveAsDraft}
          </CallButton>
        }
      />
      {vm.naming && (
        <Modal title={nls.saveAsDraft} size="sm" onClose={closeDraft}>
          <FormPage submit={generic.common.save} onSubmit={vm.saveAsDraft} onCancel={closeDraft}>
            <TextField label={nls.draftName} required maxLength={50} autoFocus {...field(vm.productData, "draftName")} />
          </FormPage>
        </Modal>
      )}
      {vm.savedDraft && (
        <SavedDraft
          refId={vm.savedDraft}
          onClose={() => {
            // Only the window goes. The number stays in draftReferenceId, so the next save still
            // refers to this draft.
            vm.savedDraft = "";
          }}
        />
      )}
    </>
  );
});
