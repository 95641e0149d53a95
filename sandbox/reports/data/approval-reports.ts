/*
 * Fills the reports on approvals: pending transactions, workflows, rules and user groups. Each
 * takes only the records of the party that `ofParty` settles from the parameters and the user,
 * then flattens nested steps and members into text for a table.
 */
import { rules, workflows } from "../../data/approval-rules";
import { userGroups } from "../../data/user-groups";
import { transactions } from "../../server/approval";
import { type Content, ofParty, worded } from "./asked";

export const pendingApprovals: Content = (asked, user) =>
  transactions
    .filter(ofParty(asked, user))
    .filter(({ approvalDetails }) => approvalDetails.status === "PENDING_APPROVAL")
    .map(({ transactionId, taskDTO, createdBy, creationDate, amount }) => ({
      transactionId,
      transaction: taskDTO.name,
      createdBy,
      creationDate,
      amount,
    }));

/**
 * A group without a name stands for a single user, so its first member's ID is shown. If it has
 * neither, the result is undefined.
 */
const approverOf = ({ name, users: [user] }: (typeof workflows)[number]["steps"][number]["userGroup"]) => name ?? user?.userId;

export const approvalWorkflows: Content = (asked, user) =>
  workflows.filter(ofParty(asked, user)).map(({ name, description, steps }) => ({
    name,
    description,
    approvers: steps.map(({ userGroup }) => approverOf(userGroup)).join(", then "),
  }));

/**
 * NONFINANCIAL has its own text, since `worded` would make it "Nonfinancial". A rule without a
 * workflow needs no approver and says so.
 */
export const approvalRules: Content = (asked, user) =>
  rules.filter(ofParty(asked, user)).map(({ ruleName, description, ruleType, initiator, workflowDto }) => ({
    ruleName,
    description,
    ruleType: ruleType === "NONFINANCIAL" ? "Non financial" : worded(ruleType),
    initiator: approverOf(initiator),
    workflow: workflowDto?.name ?? "No approval",
  }));

export const partyUserGroups: Content = (asked, user) =>
  userGroups.filter(ofParty(asked, user)).map(({ name, description, users: members }) => ({
    name,
    description,
    members: members.map(({ userId }) => userId).join(", "),
  }));
