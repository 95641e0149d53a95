/*
 * Shows the purposes of one payment type as disabled checkboxes and, after Edit, lets the user
 * change and save them. Submitting only sets a flag: a confirmation opens if something is chosen,
 * otherwise a notice. Confirming runs the save, which first looks for a change by another user,
 * then sends the linkages and moves to the confirmation page. The flags and the chosen codes live
 * in the view model, which the page and both dialogs share.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { checkConflict } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { ConfirmDialog, InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchMapping, fetchPurposeList, linkagesOf, mappingOf, updateLinkage } from "../purposes";
import { nls } from "../task-purpose.texts";

const texts = nls.taskPurpose;

interface Params {
  taskCode: string;
  /** The transaction's name. */
  name: string;
  /**
   * The codes ticked at the start. The landing page passes the stored ones; the confirmation page
   * is given the user's latest choice under the same name, so renaming it must be done in both
   * places.
   */
  purposesMapped: string[];
}

const taskPurposeInquire = ({ params: { taskCode, name, purposesMapped }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    taskCode,
    name,
    /** All purposes, and those stored for this type of payment. */
    found: reading(async () => {
      const [purposes, mapping] = await Promise.all([fetchPurposeList(), fetchMapping(taskCode)]);
      // The mapping is kept because save compares it with a newer read.
      return { purposes, mapping };
    }),
    chosen: purposesMapped,
    isEdit: false,
    isAsking: false,
    isNoneChosen: false,
    /** Shows the current purposes after another user has changed them. */
    async showAnew() {
      const { mapping } = await this.found.readValue();
      // Replaces the user's own ticks, so an unsaved change has to be made again.
      this.chosen = mapping.linkageList!.map(({ purposeCode }) => purposeCode);
    },
    /** Asks for confirmation, or for at least one purpose if none is chosen. */
    submit() {
      if (this.chosen.length) this.isAsking = true;
      else this.isNoneChosen = true;
    },
    async save() {
      const mapping = linkagesOf(taskCode, this.chosen);
      // Must run before the update. It gets the mapping as the page read it, a way to read it
      // anew, and the mapping to send; showAnew is what brings the other user's purposes onto the
      // page. The reading has a value here because the form is rendered only inside Loaded.
      await checkConflict({ record: this.found.value!.mapping, read: () => fetchMapping(taskCode) }, mapping, this.showAnew);
      const transactionResponse = await updateLinkage(mapping);
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: nls.header.purposeTaskLanding,
        successMessage: { AUTO_AUTH: format(texts.taskpurposeupdatesuccessmsg, { task: name }) },
        again: { purposesMapped: this.chosen },
      });
    },
  });

function Asking({ vm }: { vm: ReturnType<typeof taskPurposeInquire> }) {
  const [save] = useCall(vm.save);
  return (
    <ConfirmDialog
      title={nls.header.purposeTaskLanding}
      text={format(texts.updatepurposemsg, { task: vm.name })}
      onYes={save}
      onClose={() => (vm.isAsking = false)}
    />
  );
}

export default screen(
  taskPurposeInquire,
  (vm, dashboard) => (
    <Loaded reading={vm.found}>
      {({ purposes }) => {
        // The checkboxes stay visible but disabled until Edit is pressed, and pending approvals
        // are shown only from then on.
        const fields = (
          <FormSection heading={vm.name}>
            {vm.isEdit && <PendingApproval endpoint={[mappingOf(vm.taskCode)]} />}
            <CheckboxGroup label={nls.header.purposeTaskHeader} disabled={!vm.isEdit} options={purposes} {...field(vm, "chosen")} />
          </FormSection>
        );
        return (
          <>
            <FormPage
              sendsNothing
              submit={vm.isEdit ? nls.common.save : null}
              onSubmit={vm.submit}
              onCancel={dashboard.hideDetails}
              more={
                !vm.isEdit && (
                  <Button size="md" onClick={() => (vm.isEdit = true)}>
                    {nls.common.edit}
                  </Button>
                )
              }
            >
              {fields}
            </FormPage>
            {vm.isAsking && <Asking vm={vm} />}
            {vm.isNoneChosen && (
              <InfoDialog title={nls.header.purposeTaskLanding} onClose={() => (vm.isNoneChosen = false)}>
                {texts.mapPurpose}
              </InfoDialog>
            )}
          </>
        );
      }}
    </Loaded>
  ),
  { heading: nls.header.purposeTaskLanding, readsOnce: "found" },
);
