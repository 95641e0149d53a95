import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import type { ApprovalWorkflow } from "@/records/approval-rules";
import { approverOf, choiceOf } from "../approver";

/** A workflow as the form edits it, with a choice of approver for each level. */
export type Edited = Omit<ApprovalWorkflow, "steps"> & { levels: UserChoice[] };

export const newWorkflow = (partyId: string | null): Edited => ({
  workFlowId: null,
  name: "",
  description: "",
  partyId,
  version: null,
  levels: [newUserChoice()],
});

export const isChosen = ({ selectedUser, selectedUserGroup }: UserChoice): boolean => !!(selectedUser || selectedUserGroup);

/** True if each level has an approver. Otherwise, nothing can be submitted; a note at each empty level says so from the start. */
export const isWhole = ({ levels }: Edited): boolean => levels.every(isChosen);

export const editedOf = ({ steps, ...workflow }: ApprovalWorkflow): Edited => ({
  ...workflow,
  levels: steps.map(({ userGroup }) => choiceOf(userGroup)),
});

export const sentOf = ({ levels, ...workflow }: Edited): ApprovalWorkflow => ({
  ...workflow,
  // The bank expects the first level's number as a string.
  steps: levels.map((level, at) => ({ sequenceNo: at ? at + 1 : "1", userGroup: approverOf(level) })),
});
