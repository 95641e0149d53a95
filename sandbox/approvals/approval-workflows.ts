/*
 * Lets administrators list, read, create and change the workflows whose steps name the approvers
 * of each level, and guards users whom a workflow needs from deletion. Creating and changing both
 * pass through `checked`, which numbers the levels anew. Changes to an existing workflow also run
 * inside `keepDecidable`. There is no request here that deletes a workflow.
 */
import { type Workflow, workflows } from "../data/approval-rules";
import { userGroups } from "../data/user-groups";
import { fullNameOf, type User, users } from "../data/users";
import { keepDecidable, neededByWorkflow } from "../server/approval";
import { digits } from "../server/digits";
import { beforeDiscard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf, type Shaped } from "../server/shape";
import { approver, checkApprover, mayKeep, named, ownedBy, ownerFor } from "./data/approvers";

const takes = {
  "workFlowId?": "text",
  name: "text",
  description: "text",
  "partyId?": "text",
  "version?": "number",
  steps: listOf({ sequenceNo: "number", userGroup: approver }),
} as const;

const longest = 5;

function checked(body: Shaped<typeof takes>, partyId: string | null, known?: Workflow): Omit<Workflow, "workFlowId" | "version"> {
  const { name, description, steps } = body;
  if (!steps.length || steps.length > longest) refuse("PERN_APP_0004", say`A workflow must have one to ${longest} levels.`);
  for (const { userGroup } of steps) checkApprover(userGroup, partyId);
  // `known` is left out of the comparison, so a workflow can be saved under its own name. Other
  // parties may use the same name.
  if (workflows.some((one) => one !== known && one.partyId === partyId && one.name === name))
    refuse("PERN_APP_0005", say`A workflow "${name}" already exists.`);
  // The order of the list counts, not the numbers sent: steps numbered 5 and 9 are stored as 1 and
  // 2.
  return {
    name,
    description,
    partyId,
    steps: steps.map(({ userGroup }, index) => ({ sequenceNo: index + 1, userGroup: { users: [], ...userGroup } })),
  };
}

function workflowOf(user: User, id: string): Workflow {
  const found = findOrRefuse(workflows, id, "workFlowId");
  // A workflow that the user may not keep gives the same kind of answer as a missing one, so its
  // existence isn't revealed.
  return mayKeep(user, found.partyId) ? found : refuse("PERN_COM_0404", say`There is no record "${id}".`, 404);
}

const toWorkflow = (workflow: Workflow): Workflow => ({
  ...workflow,
  steps: workflow.steps.map((step) => ({ ...step, userGroup: named(step.userGroup) })),
});

/** Refuses to delete a user whom a workflow needs as an approver. */
beforeDiscard(users, ({ userName, ...user }) => {
  const isNeeded = ({ steps }: Workflow) =>
    steps.some(({ userGroup }) => {
      if (userGroup.unary) return userGroup.users[0]?.userId === userName;
      const members = userGroups.find(({ id }) => id === userGroup.id)?.users ?? [];
      // A group must have more members than the levels that use it. With two levels, a group of
      // two needs both members, while a group of three can lose one.
      const levels = steps.filter((other) => other.userGroup.id === userGroup.id).length;
      return members.some(({ userId }) => userId === userName) && members.length <= levels;
    });
  const workflow = workflows.find(isNeeded);
  if (workflow) refuse(neededByWorkflow, say`The workflow "${workflow.name}" uses ${fullNameOf(user)}. Please change it first.`);
});

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("approvalWorkflows", ({ user, query }) => ({
      workFlowDetails: where(ownedBy(workflows, user, query), query, "description~", {
        workflowName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
      }).map(toWorkflow),
    })),
    get("approvalWorkflows/{workflowId}", ({ user, workflowId }) => ({ workFlowDetails: toWorkflow(workflowOf(user, workflowId)) })),
    task("AP_M_WF", "Approval Workflow", [
      post("approvalWorkflows", takes, ({ user, body }) => {
        // This needs no `keepDecidable`: rules refer to a workflow by its id, and this id is only
        // made here.
        workflows.push({ ...checked(body, ownerFor(user, body.partyId)), workFlowId: digits(6), version: 1 });
      }),
      put("approvalWorkflows/{workflowId}", takes, ({ user, workflowId, body }) => {
        const found = workflowOf(user, workflowId);
        if (body.version !== found.version) refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
        const changed = { ...checked(body, found.partyId, found), version: found.version + 1 };
        keepDecidable(user, () => void Object.assign(found, changed));
      }),
    ]),
  ],
);
