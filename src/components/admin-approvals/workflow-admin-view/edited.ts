import { newUserChoice, type UserChoice } from "@/framework/elements/api/people/user-choice";
import type { ApprovalWorkflow } from "@/records/approval-rules";
import { approverOf, choiceOf } from "../approver";

/** What the fields edit: a choice for each level. */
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

/** Nothing happens before each level has its approver, which those without one say from the start. */
export const isWhole = ({ levels }: Edited): boolean => levels.every(isChosen);

export const editedOf = ({ steps, ...workflow }: ApprovalWorkflow): Edited => ({
  ...workflow,
  levels: steps.map(({ userGroup }) => choiceOf(userGroup)),
});

export const sentOf = ({ levels, ...workflow }: Edited): ApprovalWorkflow => ({
  ...workflow,
  // The bank takes the first level's number as a text.
  steps: levels.map((level, at) => ({ sequenceNo: at ? at + 1 : "1", userGroup: approverOf(level) })),
});
