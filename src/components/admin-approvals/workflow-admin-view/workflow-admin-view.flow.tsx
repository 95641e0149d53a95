import { Button } from "@mantine/core";
import { format } from "@/framework/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import { UserInput } from "@/framework/elements/api/people/user-input";
import type { ApprovalWorkflow } from "@/records/approval-rules";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls as approvals } from "../approvals.texts";
import { approverName, approverOf, choiceOf, named } from "../approver";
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

const levelText = (text: string, at: number) => format(text, { level: String(at + 1) });

const editedOf = ({ steps, ...workflow }: ApprovalWorkflow): Edited => ({
  ...workflow,
  levels: steps.map(({ userGroup }) => choiceOf(userGroup)),
});

/** The way that requests take through their approvers, level by level. */
export default maintenance({
  cancelQuestion: cancelQuestions.ruleOrGroup,
  headings: { CREATE: labels.createWorkflow, EDIT: labels.modifyWorkflow, VIEW: labels.details },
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
    steps: levels.map((level, at) => ({ sequenceNo: at + 1, userGroup: approverOf(level) })),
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
  fields: (workflow) => (
    <>
      <FormSection heading={labels.details} help={`${info.createHelpDescription1} ${info.createHelpDescription2}`}>
        <TextField label={labels.workflowCode} required maxLength={40} {...field(workflow, "name")} />
        <TextField label={labels.workflowDescription} required maxLength={80} {...field(workflow, "description")} />
      </FormSection>
      {workflow.levels.map((level, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a level is its number
        <FormSection key={`${at} of ${workflow.levels.length}`} heading={levelText(labels.level, at)}>
          <UserInput label={levelText(labels.selectApprover, at)} choice={level} partyId={workflow.partyId ?? undefined} />
          {workflow.levels.length > 1 && (
            <DeleteLevel
              label={levelText(labels.deleteLevel, at)}
              isChosen={!!(level.selectedUser || level.selectedUserGroup)}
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
