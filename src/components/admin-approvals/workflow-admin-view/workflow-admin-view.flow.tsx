/*
 * Configures the pages that create, view and edit one approval workflow. A stored workflow has
 * steps, while the form has levels with a choice of approver; editedOf and sentOf convert between
 * the two. The review receives the request, so it has steps again and must look up the approvers'
 * names before rows can list them.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as approvals } from "../approvals.texts";
import { approverName, named } from "../approver";
import { WorkflowHelp } from "../workflow-admin/help";
import { nls } from "../workflow-admin/texts";
import { oneWorkflow, readWorkflow, saveWorkflow } from "../workflows";
import { editedOf, isWhole, newWorkflow, sentOf } from "./edited";
import { levelText, WorkflowFields } from "./workflow-fields";

const { workflow: labels, info } = nls;

interface Params {
  workFlowId?: string;
  partyId?: string;
}

/** An approval workflow: the approvers of a request, level by level. */
export default maintenance({
  cancelQuestion: cancelQuestions.ruleOrGroup,
  heading: ({ partyId }) => (partyId ? labels.workflowDetails : labels.adminWorkflowDetails),
  headings: { CREATE: labels.createHeader, EDIT: labels.editHeader, VIEW: labels.viewHeader },
  transactionName: (_, { isNew }) => (isNew ? labels.createWorkflow : labels.modifyWorkflow),
  viewNote: <WorkflowHelp />,
  banner: info.reviewMessage,
  read: ({ workFlowId }: Params) => workFlowId && (async () => editedOf(await readWorkflow(workFlowId))),
  initialValues: ({ partyId = null }) => newWorkflow(partyId),
  // The parameter and the record spell the ID workFlowId, but the URL's placeholder is workflowId,
  // hence the renaming.
  endpoint: ({ workFlowId: workflowId }) => [oneWorkflow, { workflowId }],
  isNew: ({ workFlowId }) => !workFlowId,
  request: sentOf,
  reviewData: async ({ steps, partyId, workFlowId }) => {
    // The stored version supplies further approvers for the name lookup. It is optional, so a
    // failed read doesn't stop the review.
    const kept = workFlowId ? await unlessFailed(() => readWorkflow(workFlowId)) : undefined;
    // The default covers a new workflow, which has no stored steps.
    const approversOf = (levels: typeof steps = []) => levels.map(({ userGroup }) => userGroup);
    return { approvers: await named(approversOf(steps), partyId, approversOf(kept?.steps)) };
  },
  // Levels are numbered by position, so the approvers must be in the order of the steps: the first
  // becomes "Level 1".
  rows: ({ name, description, partyId }, { approvers }) => [
    { label: approvals.partyid, value: partyId },
    { label: labels.workflowCode, value: name },
    { label: labels.workflowDescription, value: description },
    { heading: labels.approvalLevels },
    ...approvers.map((approver, at) => ({ label: levelText(labels.level, at), value: approverName(approver) })),
  ],
  send: saveWorkflow,
  confirmation: (_answer, _workflow, { isNew }) => ({ successMessage: { AUTO_AUTH: isNew ? labels.successful : labels.modified } }),
  // One level without an approver is enough to refuse submission, even if the others are filled.
  consent: async (workflow) => isWhole(workflow),
  fields: (workflow) => (
    <>
      <WorkflowHelp />
      <WorkflowFields workflow={workflow} />
    </>
  ),
});
