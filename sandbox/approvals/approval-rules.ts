/*
 * Lets administrators list, read, create, change and delete the rules that say whose requests need
 * approval and by which workflow. Every body that is sent passes through `checked`, which either
 * refuses it or returns a rule without id and version. The handlers then add these two and make
 * the change inside `keepDecidable`. `ruleOf` looks only among the rules that the user may keep,
 * so reading, changing and deleting share one limit.
 */
import { everything, type Rule, rules, workflows } from "../data/approval-rules";
import { hasAspect } from "../data/tasks";
import type { User } from "../data/users";
import { keepDecidable, lackingIn } from "../server/approval";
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
 * Without `known` this checks a new rule, whose name must be free within the party. With it, the
 * name must equal the stored one, so the check for duplicates isn't needed.
 */
function checked(body: Shaped<typeof takes>, partyId: string | null, known?: Rule): Omit<Rule, "ruleId" | "version"> {
  const { ruleName, description, ruleType, initiator, ruleCriteriaDTOs, approvalRequired, workflowDto } = body;
  checkApprover(initiator, partyId);
  const transaction = ruleCriteriaDTOs.find(({ ruleCriteriaName }) => ruleCriteriaName === "TRANSACTION")?.value;
  if (!transaction || !(transaction === everything || hasAspect(transaction, "approval")))
    refuse("PERN_APP_0008", "The rule has no transaction that can need approval.");
  // The workflow is looked for among those of the same party only, so a rule can't refer to
  // another party's workflow by its id.
  const ownWorkflows = workflows.filter((workflow) => workflow.partyId === partyId);
  if (approvalRequired) findOrRefuse(ownWorkflows, workflowDto?.workFlowId ?? "", "workFlowId");
  if (known && known.ruleName !== ruleName) refuse("PERN_APP_0006", "The code of a rule can't be changed.");
  if (!known && rules.some((other) => other.partyId === partyId && other.ruleName === ruleName))
    refuse("PERN_APP_0005", say`A rule "${ruleName}" already exists.`);
  const rule = {
    ruleName,
    description,
    partyId,
    ruleType,
    initiator: { users: [], ...initiator },
    ruleCriteriaDTOs,
    approvalRequired,
    workflowDto: approvalRequired ? workflowDto : undefined,
  };
  // This comes last because it judges the finished rule, including its workflow. An answer is the
  // text of the refusal.
  const lacking = lackingIn(rule);
  return lacking ? refuse("PERN_APP_0012", lacking) : rule;
}

const ruleOf = (user: User, id: string): Rule =>
  findOrRefuse(
    rules.filter(({ partyId }) => mayKeep(user, partyId)),
    id,
    "ruleId",
  );

const toRule = ({ workflowDto, ...rule }: Rule): Rule => {
  // The workflow's current name wins. The name that was stored with the rule is used only if the
  // workflow can't be found.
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
        const rule = { ...checked(body, ownerFor(user, body.partyId)), ruleId: digits(6), version: 1 };
        keepDecidable(user, () => void rules.push(rule));
      }),
      put("approvalRules/{ruleId}", takes, ({ user, ruleId, body }) => {
        const found = ruleOf(user, ruleId);
        // If two administrators both loaded version 3, the first one's change makes it 4, and the
        // second one gets this refusal instead of overwriting it.
        if (body.version !== found.version) refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
        const changed = { ...checked(body, found.partyId, found), version: found.version + 1 };
        // The stored object is changed in place, so it keeps its `ruleId` and its position in
        // `rules`.
        keepDecidable(user, () => void Object.assign(found, changed));
      }),
      remove("approvalRules/{ruleId}", ({ user, ruleId }) => {
        const found = ruleOf(user, ruleId);
        keepDecidable(user, () => void discard(rules, found.ruleId, "ruleId"));
      }),
    ]),
  ],
);
