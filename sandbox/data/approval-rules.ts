/*
 * Decides which approval levels a request has to pass and who can approve at each of them. Among
 * the rules whose initiator includes the user and whose criteria hold, the one with the greatest
 * weight wins, and its workflow id leads to the levels. Another check then compares a user with a
 * single level. Group members are looked up at the time of each check, so a changed group takes
 * effect without touching rules or workflows.
 */
import type { Amount, WithRequired } from "@/base-models/values";
import type { Approver as AppApprover, ApprovalCriterion, ApprovalRule, ApprovalWorkflow } from "@/records/approval-rules";
import { refuse } from "../server/refusal";
import { stored } from "../server/state";
import { countedIn } from "./forex";
import { localCurrency } from "./market";
import { parties } from "./parties";
import { preferencesOf } from "./party-preferences";
import { taskTypes } from "./tasks";
import { taxLevels } from "./tax-levels";
import { userGroups } from "./user-groups";
import { type User, users } from "./users";

/** One user, or any member of a group. */
export interface Approver extends Omit<AppApprover, "users"> {
  /**
   * For a group, groupOf puts a single entry of nulls here, so members can't be read from this
   * list; includesUser finds them in userGroups by the group's id.
   */
  users: { userId?: string | null; firstName?: string | null; lastName?: string | null }[];
}

export interface Level {
  sequenceNo: number;
  userGroup: Approver;
}

export interface Workflow extends Omit<ApprovalWorkflow, "workFlowId" | "version" | "steps"> {
  workFlowId: string;
  version: number;
  steps: Level[];
}

export interface Rule extends Omit<WithRequired<ApprovalRule, "ruleId">, "initiator"> {
  version: number;
  initiator: Approver;
}

/** Matches every transaction in a rule. */
export const everything = "ALL";

const groupOf = (name: string): Approver => {
  // The name has to exist in userGroups, otherwise destructuring undefined throws while the list
  // is being built.
  const { id, partyId } = userGroups.find((group) => group.name === name)!;
  return { unary: false, id, name, partyId, users: [{ userId: null, firstName: null, lastName: null }] };
};

const userOf = (userId: string): Approver => {
  const { firstName, lastName } = users.find(({ userName }) => userName === userId)!;
  return { unary: true, id: null, name: null, partyId: null, users: [{ userId, firstName, lastName }] };
};

/**
 * The order of the approvers becomes the order of the levels, counted from 1. The same group may
 * occur twice: workflow 2 gets DIRECTORS as levels 1 and 2.
 */
const workflow = (workFlowId: string, name: string, description: string, partyId: string | null, ...approvers: Approver[]): Workflow => ({
  workFlowId,
  name,
  description,
  partyId,
  version: 1,
  steps: approvers.map((userGroup, index) => ({ sequenceNo: index + 1, userGroup })),
});

export const workflows = stored((): Workflow[] => {
  const company = parties.company.id.value;
  return [
    workflow("1", "ONE", "One director", company, groupOf("DIRECTORS")),
    workflow("2", "TWO", "Two directors, one after the other", company, groupOf("DIRECTORS"), groupOf("DIRECTORS")),
    workflow("3", "OFFICE", "Approvers of head office", null, groupOf("CHECKERS")),
    workflow("4", "COMPANY ADMIN", "The company's other administrator", company, userOf("corpadmin")),
  ];
});

const largeAmount = 1_000_000;

export const rules = stored((): Rule[] => {
  const rule = (
    ruleId: string,
    ruleName: string,
    description: string,
    initiator: string,
    workFlowId: string,
    ...more: ApprovalCriterion[]
  ): Rule => {
    // A rule takes its party from its workflow, so rule 5, which uses workflow 3, has a null
    // partyId. The workflow must already be in the list, or this throws.
    const { name, partyId } = workflows.find((one) => one.workFlowId === workFlowId)!;
    return {
      ruleId,
      ruleName,
      description,
      partyId,
      version: 1,
      ruleType: "FINANCIAL",
      initiator: userOf(initiator),
      ruleCriteriaDTOs: [{ ruleCriteriaName: "TRANSACTION", value: everything }, ...more],
      approvalRequired: true,
      workflowDto: { workFlowId, name },
    };
  };
  // Borrows workflow 1 only to get the company's partyId, then drops it. The overrides have to
  // follow the spread, or the values from rule would win.
  const free = (ruleId: string, ruleName: string, description: string, ruleType: Rule["ruleType"]): Rule => ({
    ...rule(ruleId, ruleName, description, "founder", "1"),
    ruleType,
    approvalRequired: false,
    workflowDto: undefined,
  });
  // Starts just above the limit: 1,000,000 INR still falls under rule 1, while 1,000,000.01
  // matches rules 1 and 2, and rule 2 wins with weight 3 against 1.
  const large: ApprovalCriterion = { ruleCriteriaName: "AMOUNT", fromAmount: largeAmount + 0.01, currency: "INR" };
  return [
    rule("1", "MAKER", "Payments, for one director", "maker", "1"),
    rule("2", "MAKER LARGE", "Large amounts, for two directors", "maker", "2", large),
    rule("3", "CLERK", "Payments, for one director", "clerk", "1"),
    { ...rule("6", "MAKER REQUESTS", "Requests without money", "maker", "1"), ruleType: "NONFINANCIAL" },
    { ...rule("7", "CLERK REQUESTS", "Requests without money", "clerk", "1"), ruleType: "NONFINANCIAL" },
    { ...rule("8", "MAKER BILLERS", "Billers and other records", "maker", "1"), ruleType: "ADMINISTRATION" },
    { ...rule("9", "CLERK BILLERS", "Billers and other records", "clerk", "1"), ruleType: "ADMINISTRATION" },
    free("10", "FOUNDER", "Transactions without approval", "FINANCIAL"),
    free("11", "FOUNDER REQUESTS", "Requests without money", "NONFINANCIAL"),
    free("12", "FOUNDER BILLERS", "Billers and other records", "ADMINISTRATION"),
    { ...rule("4", "COMPANY USERS", "Settings of the company's administrators", "corpadminmaker", "4"), ruleType: "ADMINISTRATION" },
    { ...rule("5", "OFFICE", "Maintenance by the bank's staff", "adminmaker", "3"), ruleType: "MAINTENANCE" },
  ];
});

/**
 * A single user is compared by name with the first entry only. A group that no longer exists has
 * no members, so the result is false.
 */
const includesUser = (approver: Approver, { userName }: User): boolean =>
  approver.unary
    ? approver.users[0]?.userId === userName
    : !!userGroups.find(({ id }) => id === approver.id)?.users.some(({ userId }) => userId === userName);

/** The group that approves if the maker has no rule: all users of the same party and type whose role can approve. */
const colleagues = "APPROVERS";

/** True if a user can approve at this level. */
export const isApprover = ({ userGroup }: Level, user: User, maker: User): boolean =>
  userGroup.name === colleagues ? user.party === maker.party && user.segment === maker.segment : includesUser(userGroup, user);

interface Asked {
  taskId: string;
  accountId?: string;
  amount?: Amount;
}

/**
 * Whatever is neither TRANSACTION nor ACCOUNT is treated as a range of amounts, with both ends
 * included. A missing or zero toAmount means no upper limit. A request without an amount never
 * meets such a criterion.
 */
function holds(criterion: ApprovalCriterion, { taskId, accountId, amount }: Asked): boolean {
  const { ruleCriteriaName, value, fromAmount = 0, toAmount, currency = localCurrency() } = criterion;
  if (ruleCriteriaName === "TRANSACTION") return value === everything || value === taskId;
  if (ruleCriteriaName === "ACCOUNT") return value === accountId;
  const counted = amount && countedIn(currency, amount);
  return counted !== undefined && counted >= fromAmount && (!toAmount || counted <= toAmount);
}

/** The priority of a rule. Rules with more criteria come first, and so do rules for one transaction or one user. */
const weight = ({ ruleCriteriaDTOs, initiator }: Rule): number =>
  ruleCriteriaDTOs.filter(({ value }) => value !== everything).length * 2 + Number(initiator.unary);

/**
 * The approval levels that a user's transaction has to pass. If there are none, it's carried out at once, e.g. because the company has
 * switched approvals off. Without a matching rule, corporate users and all makers need one approval.
 */
export function levelsFor(user: User, asked: Asked): Level[] {
  // Checked before the rules, so this setting overrides even a rule that requires approval.
  if (preferencesOf(user.party.id.value)?.approvalFlow === "NONE") return [];
  // Filtering creates a new array, so sorting leaves the stored order alone. Rules of equal weight
  // keep their order in the list, and the earlier one wins.
  const [rule] = rules
    .filter(({ ruleType, initiator }) => includesUser(initiator, user) && taskTypes[ruleType]!.test(asked.taskId))
    .filter(({ ruleCriteriaDTOs }) => ruleCriteriaDTOs.every((criterion) => holds(criterion, asked)))
    .sort((a, b) => weight(b) - weight(a));
  // This level has no group id, because isApprover recognises it by its name and compares party
  // and segment instead.
  if (!rule)
    return user.segment === "CORP" || user.duty === "maker"
      ? [{ sequenceNo: 1, userGroup: { unary: false, name: colleagues, users: [] } }]
      : [];
  // Has to come before the workflow is looked up: rules made by free have none and would be
  // refused below.
  if (!rule.approvalRequired) return [];
  const found = workflows.find(({ workFlowId }) => workFlowId === rule.workflowDto?.workFlowId);
  // An empty list would mean that no approval is needed, so a missing workflow is refused instead.
  const steps = found?.steps ?? refuse("PERN_APP_0007", "The approval rule for this has no workflow.");
  // Staff can set whether a company's tax payments need one approver or two.
  const taxLevel = taxLevels.find(({ customerId, txnId }) => customerId === user.party.id.value && txnId === asked.taskId);
  // Only the number of levels changes; each one copies the approvers of the workflow's first step.
  // With flag S, the two steps of workflow 2 shrink to one.
  return taxLevel ? Array.from({ length: taxLevel.tax_flag === "S" ? 1 : 2 }, (_, at) => ({ ...steps[0]!, sequenceNo: at + 1 })) : steps;
}
