/*
 * Offers a button that opens a dialog for a new workflow, then saves it without leaving the rule
 * form. The dialog has its own observable workflow, separate from the rule. After a successful
 * save it closes, reports the result and calls onSaved, so that the caller can refresh its
 * choices.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { useState } from "react";
import { showMessages } from "@/base-models/messages";
import { Modal } from "@/framework/elements/api/display/modal";
import { pendingReference, saveEntries } from "@/framework/elements/api/forms/entries";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { canOpen } from "@/framework/elements/api/links/offered";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../rules-admin/texts";
import { nls as workflows } from "../workflow-admin/texts";
import { isWhole, newWorkflow, sentOf } from "../workflow-admin-view/edited";
import { WorkflowFields } from "../workflow-admin-view/workflow-fields";
import { saveWorkflow } from "../workflows";

/**
 * Used both to check whether the user may open workflows at all and as the form name under which
 * pending entries are kept.
 */
const form = "workflow-admin-view";
const { createWorkflow } = workflows.workflow;

interface Props {
  partyId: string | null;
  onSaved: () => unknown;
}

/** A button that creates a workflow in a dialog, for a rule that none of the existing ones fits. The rule's entries are kept. */
export function NewWorkflow({ partyId, onSaved }: Props) {
  // The window exists only while this is true, so cancelling drops the entries and the next
  // opening starts with a new workflow.
  const [open, setOpen] = useState(false);
  return (
    canOpen(form) && (
      <div>
        <Button variant="default" onClick={() => setOpen(true)}>
          {createWorkflow}
        </Button>
        {open && <WorkflowWindow partyId={partyId} onSaved={onSaved} onClose={() => setOpen(false)} />}
      </div>
    )
  );
}

function WorkflowWindow({ partyId, onSaved, onClose }: Props & { onClose: () => void }) {
  const [workflow] = useState(() => observable(newWorkflow(partyId)));
  const save = async () => {
    // An incomplete workflow is neither sent nor lost, because the dialog stays open.
    if (!isWhole(workflow)) return;
    // If this throws, the lines below don't run, and the dialog keeps its entries for another
    // attempt.
    const answer = await saveWorkflow(sentOf(workflow));
    // A reference means that the request is still pending. The entries are then stored under that
    // number, and the message says that the request was initiated instead of that the workflow was
    // saved.
    const number = pendingReference(answer);
    if (number) saveEntries(number, form, { partyId }, workflow);
    onClose();
    showMessages(null, [number ? confirmTexts.confirm.staticMessages.CORPADMIN.INITIATED : nls.rules.workflowmsg], "SUCCESS");
    await onSaved();
  };
  return (
    <Modal title={createWorkflow} size="lg" onClose={onClose}>
      <FormPage submit={generic.common.save} onSubmit={save} onCancel={onClose}>
        <WorkflowFields workflow={workflow} />
      </FormPage>
    </Modal>
  );
}
