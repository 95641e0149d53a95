import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchUserGroups } from "@/framework/elements/api/people/users";
import type { ApprovalWorkflow, Approver } from "@/records/approval-rules";
import { fetchUsers } from "@/records/users";
import { fetchWorkflows } from "../workflows";

/** The role of a company's administrators. They are shown only requests by administrators, and all other users only the rest. */
const administrator = "Company Administrator";

/** Reads a party's workflows with its users and groups, which say who is an administrator. The bank's staff are all of one kind. */
export async function fetchWorkflowChoices(partyId: string | null) {
  const [workflows, users, groups] = await Promise.all([
    fetchWorkflows(partyId),
    partyId ? unlessFailed(() => fetchUsers({ partyId }), []) : [],
    partyId ? unlessFailed(() => fetchUserGroups(partyId), []) : [],
  ]);
  return { workflows, users, groups };
}

type Choices = Awaited<ReturnType<typeof fetchWorkflowChoices>>;

/** Returns the workflows whose approvers are shown the initiator's requests. Users of whom the bank doesn't tell the roles may be of either kind. */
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
