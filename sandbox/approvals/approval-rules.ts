import { everything, isApprover, type Rule, rules, type Workflow, workflows } from "../data/approval-rules";
import { hasAspect } from "../data/tasks";
import { type User, users } from "../data/users";
import { roleTypeOf } from "../server/approval";
import { digits } from "../server/digits";
import { discard, findOrRefuse, pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { approver, checkApprover, mayKeep, named, ownedBy, ownerFor } from "./data/approvers";

const takes = {
  ruleName: "text",
  description: "text",
  "partyId?": "text",
  "version?": "number",
  ruleType: oneOf("FINANCIAL", "NONFINANCIAL", "AMOUNT_FINANCIAL", "ADMINISTRATION", "MAINTENANCE"),
  initiator: approver,
  ruleCriteriaDTOs: listOf({
    ruleCriteriaName: oneOf("TRANSACTION", "ACCOUNT", "AMOUNT"),
    "value?": "text",
    "fromAmount?": "number",
    "toAmount?": "number",
    "currency?": "text",
  }),
  approvalRequired: "flag",
  "workflowDto?": { workFlowId: "text", name: "text" },
} as const;

/**
 * Refuses a rule for a single maker if a level of its workflow has no other user who could approve. Users are only shown requests of their
 * own role: a company's administrators, for example, only those of administrators.
 */
function checkOthers(initiator: Shaped<typeof approver>, { name, steps }: Workflow): void {
  const maker = initiator.unary && users.find(({ userName }) => userName === initiator.users?.[0]?.userId);
  if (!maker) return;
  const others = users.filter((user) => user !== maker && roleTypeOf(user) === roleTypeOf(maker));
  if (steps.every((level) => others.some((user) => isApprover(level, user, maker)))) return;
  refuse("PERN_APP_0012", say`In the workflow "${name}", no one else can approve ${maker.userName}'s requests.`);
}

function checked(body: Shaped<typeof takes>, partyId: string | null, known?: Rule): Omit<Rule, "ruleId" | "version"> {
  const { ruleName, description, ruleType, initiator, ruleCriteriaDTOs, approvalRequired, workflowDto } = body;
  checkApprover(initiator, partyId);
  const transaction = ruleCriteriaDTOs.find(({ ruleCriteriaName }) => ruleCriteriaName === "TRANSACTION")?.value;
  if (!transaction || !(transaction === everything || hasAspect(transaction, "approval")))
    refuse("PERN_APP_0008", "The rule has no transaction that can need approval.");
  const ownWorkflows = workflows.filter((workflow) => workflow.partyId === partyId);
  if (approvalRequired) checkOthers(initiator, findOrRefuse(ownWorkflows, workflowDto?.workFlowId ?? "", "workFlowId"));
  if (known && known.ruleName !== ruleName) refuse("PERN_APP_0006", "The code of a rule can't be changed.");
  if (!known && rules.some((other) => other.partyId === partyId && other.ruleName === ruleName))
    refuse("PERN_APP_0005", say`A rule "${ruleName}" already exists.`);
  return {
    ruleName,
    description,
    partyId,
    ruleType,
    initiator: { users: [], ...initiator },
    ruleCriteriaDTOs,
    approvalRequired,
    workflowDto: approvalRequired ? workflowDto : undefined,
  };
}

const ruleOf = (user: User, id: string): Rule =>
  findOrRefuse(
    rules.filter(({ partyId }) => mayKeep(user, partyId)),
    id,
    "ruleId",
  );

const toRule = ({ workflowDto, ...rule }: Rule): Rule => {
  const { name = workflowDto?.name } = workflows.find(({ workFlowId }) => workFlowId === workflowDto?.workFlowId) ?? {};
  return { ...rule, initiator: named(rule.initiator), workflowDto: workflowDto && { ...workflowDto, name: name! } };
};

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("approvalRules", ({ user, query }) => ({
      ruleDTOs: where(ownedBy(rules, user, query), query, "description~", "ruleName~", {
        initiatorUserGroup: ({ initiator }, wanted) => initiator.id === wanted,
        workflowId: ({ workflowDto }, wanted) => workflowDto?.workFlowId === wanted,
      }).map((rule) => pick(rule, "ruleId", "ruleName")),
    })),
    get("approvalRules/{ruleId}", ({ user, ruleId }) => ({ ruleDTO: toRule(ruleOf(user, ruleId)) })),
    task("AP_M_RL", "Approval Rule", [
      post("approvalRules", takes, ({ user, body }) => {
        rules.push({ ...checked(body, ownerFor(user, body.partyId)), ruleId: digits(6), version: 1 });
      }),
      put("approvalRules/{ruleId}", takes, ({ user, ruleId, body }) => {
        const found = ruleOf(user, ruleId);
        if (body.version !== found.version) refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
        Object.assign(found, checked(body, found.partyId, found), { version: found.version + 1 });
      }),
      remove("approvalRules/{ruleId}", ({ user, ruleId }) => void discard(rules, ruleOf(user, ruleId).ruleId, "ruleId")),
    ]),
  ],
);
