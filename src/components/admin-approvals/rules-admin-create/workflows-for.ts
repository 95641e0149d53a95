import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchUserGroups } from "@/framework/elements/api/people/users";
import type { ApprovalWorkflow, Approver } from "@/records/approval-rules";
import { fetchUsers } from "@/records/users";
import { administrator, canApprove } from "../approver";
import { fetchWorkflows } from "../workflows";

/** Loads a party's workflows, with the users and groups that tell who is an administrator. The bank's staff have no such distinction. */
export async function fetchWorkflowChoices(partyId: string | null) {
  const [workflows, users, groups] = await Promise.all([
    fetchWorkflows(partyId),
    partyId ? unlessFailed(() => fetchUsers({ partyId }), []) : [],
    partyId ? unlessFailed(() => fetchUserGroups(partyId), []) : [],
  ]);
  return { workflows, users, groups };
}

type Choices = Awaited<ReturnType<typeof fetchWorkflowChoices>>;

/**
 * Returns the workflows in which each level has an approver of its own who sees the initiator's requests. A user whose roles the bank
 * doesn't return may be an administrator or not.
 */
export function workflowsFor(initiator: Approver, { workflows, users, groups }: Choices): ApprovalWorkflow[] {
  const userOf = (userId: string) => users.find(({ username }) => username === userId);
  const isAdministrator = (userId: string) => userOf(userId)?.applicationRoles?.includes(administrator);
  /** Returns the user IDs of an approver or initiator. An empty one stands for members that the bank doesn't return. */
  const idsIn = ({ unary, id, users: named = [] }: Approver): string[] => {
    const members = unary ? named : (groups.find((group) => group.id === id)?.users ?? []);
    return members.length ? members.map(({ userId }) => userId ?? "") : [""];
  };
  const makers = idsIn(initiator);
  const sees = (approver: string) => {
    const kind = isAdministrator(approver);
    return makers.map(isAdministrator).some((maker) => maker === kind || maker === undefined || kind === undefined);
  };
  const canFill = ([step, ...rest]: ApprovalWorkflow["steps"], taken: string[]): boolean =>
    !step ||
    idsIn(step.userGroup)
      .filter((userId) => sees(userId) && canApprove(userOf(userId) ?? {}))
      .some((userId) => (!userId || !taken.includes(userId)) && canFill(rest, [...taken, userId]));
  return workflows.filter(({ steps }) => canFill(steps, initiator.unary ? makers : []));
}
