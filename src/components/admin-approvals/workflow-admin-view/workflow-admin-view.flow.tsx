import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { Tracker } from "@/framework/elements/api/fields/validation-group";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import { UserInput } from "@/framework/elements/api/people/user-input";
import type { ApprovalWorkflow } from "@/records/approval-rules";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as approvals } from "../approvals.texts";
import { approverName, approverOf, choiceOf, named } from "../approver";
import { WorkflowHelp } from "../workflow-admin/help";
import { nls } from "../workflow-admin/texts";
import { oneWorkflow, readWorkflow, saveWorkflow } from "../workflows";
import { DeleteLevel } from "./delete-level";

const { workflow: labels, info } = nls;

const longest = 5;

interface Params {
  workFlowId?: string;
  partyId?: string;
}

/** What the fields edit: a choice for each level. */
type Edited = Omit<ApprovalWorkflow, "steps"> & { levels: UserChoice[] };

const isChosen = ({ selectedUser, selectedUserGroup }: UserChoice) => !!(selectedUser || selectedUserGroup);

const levelText = (text: string, at: number) => format(text, { level: String(at + 1) });

const editedOf = ({ steps, ...workflow }: ApprovalWorkflow): Edited => ({
  ...workflow,
  levels: steps.map(({ userGroup }) => choiceOf(userGroup)),
});

/** The way that requests take through their approvers, level by level. */
export default maintenance({
  cancelQuestion: cancelQuestions.ruleOrGroup,
  heading: ({ partyId }) => (partyId ? labels.workflowDetails : labels.adminWorkflowDetails),
  headings: { CREATE: labels.createHeader, EDIT: labels.editHeader, VIEW: labels.viewHeader },
  transactionName: (_, { isNew }) => (isNew ? labels.createWorkflow : labels.modifyWorkflow),
  viewNote: <WorkflowHelp />,
  banner: info.reviewMessage,
  read: ({ workFlowId }: Params) => workFlowId && (async () => editedOf(await readWorkflow(workFlowId))),
  create: ({ partyId = null }): Edited => ({
    workFlowId: null,
    name: "",
    description: "",
    partyId,
    version: null,
    levels: [newUserChoice()],
  }),
  at: ({ workFlowId: workflowId }) => [oneWorkflow, { workflowId }],
  isNew: ({ workFlowId }: Edited) => !workFlowId,
  request: ({ levels, ...workflow }): ApprovalWorkflow => ({
    ...workflow,
    // The bank takes the first level's number as a text.
    steps: levels.map((level, at) => ({ sequenceNo: at ? at + 1 : "1", userGroup: approverOf(level) })),
  }),
  names: async ({ steps, partyId }) => ({
    approvers: await named(
      steps.map(({ userGroup }) => userGroup),
      partyId,
    ),
  }),
  rows: ({ name, description, partyId }, { approvers }) => [
    { label: approvals.partyid, value: partyId },
    { label: labels.workflowCode, value: name },
    { label: labels.workflowDescription, value: description },
    { heading: labels.approvalLevels },
    ...approvers.map((approver, at) => ({ label: levelText(labels.level, at), value: approverName(approver) })),
  ],
  send: saveWorkflow,
  confirmation: (_answer, _workflow, { isNew }) => ({ successMessage: { AUTO_AUTH: isNew ? labels.successful : labels.modified } }),
  /** Nothing happens before each level has its approver, which those without one say from the start. */
  consent: async ({ levels }) => levels.every(isChosen),
  fields: (workflow) => (
    <>
      <WorkflowHelp />
      <FormSection heading={labels.details}>
        <TextField label={labels.workflowCode} required={info.empty} maxLength={40} {...field(workflow, "name")} />
        <TextField label={labels.workflowDescription} required={info.empty} maxLength={80} {...field(workflow, "description")} />
      </FormSection>
      {workflow.levels.map((level, at) => (
        <FormSection
          // biome-ignore lint/suspicious/noArrayIndexKey: a level is its number
          key={`${at} of ${workflow.levels.length}`}
          heading={levelText(labels.level, at)}
          help={!isChosen(level) && info.noApprover}
        >
          <Tracker value={null}>
            <UserInput label={levelText(labels.selectApprover, at)} choice={level} partyId={workflow.partyId ?? undefined} />
          </Tracker>
          {workflow.levels.length > 1 && (
            <DeleteLevel
              label={levelText(labels.deleteLevel, at)}
              isChosen={isChosen(level)}
              onDelete={() => workflow.levels.splice(at, 1)}
            />
          )}
        </FormSection>
      ))}
      {workflow.levels.length < longest && (
        <Button variant="default" onClick={() => workflow.levels.push(newUserChoice())}>
          {labels.addWorkflow}
        </Button>
      )}
    </>
  ),
});
