import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchUserGroups } from "@/framework/elements/api/people/users";
import type { ApprovalWorkflow, Approver } from "@/records/approval-rules";
import { fetchUsers } from "@/records/users";
import { fetchWorkflows } from "../workflows";

/** The role of a company's administrators. Only administrators see requests by administrators, and they see no others. */
const administrator = "Company Administrator";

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
 * Returns the workflows that have an approver at each level who sees the initiator's requests. A user whose roles the bank doesn't return
 * may be an administrator or not.
 */
export function workflowsFor(initiator: Approver, { workflows, users, groups }: Choices): ApprovalWorkflow[] {
  const isAdministrator = (userId?: string | null) =>
    users.find(({ username }) => username === userId)?.applicationRoles?.includes(administrator);
  const kindsIn = ({ unary, id, users: named = [] }: Approver): (boolean | undefined)[] => {
    const members = unary ? named : (groups.find((group) => group.id === id)?.users ?? []);
    return members.length ? members.map(({ userId }) => isAdministrator(userId)) : [undefined];
  };
  const makers = kindsIn(initiator);
  return workflows.filter(({ steps }) =>
    steps.every(({ userGroup }) =>
      kindsIn(userGroup).some((approver) => makers.some((maker) => maker === approver || maker === undefined || approver === undefined)),
    ),
  );
}
