/*
 * Configures the pages that create, view, edit and delete one approval rule, for a company or,
 * without a party ID, for the bank itself. A rule passes through two shapes: editedOf turns a
 * stored rule into what the form edits, and sentOf turns that back into the request that saveRule
 * sends. The review works from the request, not from the form, so reviewData has to rebuild the
 * display values before rows can use them.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { masked } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { deleteRule, fetchRule, oneRule, saveRule } from "../approval-rules";
import { nls as approvals } from "../approvals.texts";
import { approverName, approverOf } from "../approver";
import { nls } from "../rules-admin/texts";
import { type Edited, editedOf, everything, fetchAccounts, newRule, sentOf } from "./edited";
import { RuleFields } from "./rule-fields";

const { rules: labels, headers, info } = nls;

interface Params {
  ruleId?: string;
  partyId?: string;
}

/** An approval rule: whether the transactions of a user or group need approval, and by which workflow. */
export default maintenance({
  cancelQuestion: cancelQuestions.ruleOrGroup,
  headings: { CREATE: headers.rulesCreate, EDIT: headers.rulesEdit, VIEW: headers.rulesDetails },
  viewNote: (
    <PageSection heading={info.landingHelpTitle}>
      <p>{info.viewHelpDescription}</p>
    </PageSection>
  ),
  banner: ({ partyId }) => (partyId ? info.reviewMessageCorporate : info.reviewMessage),
  // Yields a function only if there is a rule ID, so nothing is fetched for a new rule and the
  // form starts from initialValues instead.
  read: ({ ruleId }: Params) =>
    ruleId &&
    (async (): Promise<Edited> => {
      const rule = await fetchRule(ruleId);
      return editedOf(rule, localCurrency(), rule);
    }),
  initialValues: ({ partyId = null }) => newRule(partyId, localCurrency()),
  endpoint: ({ ruleId }) => [oneRule, { ruleId }],
  isNew: ({ ruleId }: Edited) => !ruleId,
  request: sentOf,
  reviewData: async (rule) => {
    // Both lookups only enrich the review, so a failure of either must not block it. The empty
    // list matters because rows calls find on accounts.
    const [kept, accounts] = await Promise.all([
      unlessFailed(() => (rule.ruleId ? fetchRule(rule.ruleId) : undefined)),
      unlessFailed(() => fetchAccounts(rule.partyId), []),
    ]);
    return { ...(await editedOf(rule, localCurrency(), kept)), accounts };
  },
  // Of a transaction such as "X~Transfer", the part after the tilde is shown, and without a tilde
  // the whole value. An account that isn't in the list appears masked. For amounts 0 to 500, the
  // lower one still shows as 0 because the upper one is set; if both are 0, both values are false.
  rows: (
    { partyId, ruleName, description, ruleType },
    { initiator, transaction, account, accounts, fromAmount, toAmount, currency, ...rule },
  ) => [
    { label: approvals.partyid, value: partyId },
    { label: labels.ruleCode, value: ruleName },
    { label: labels.ruleDescription, value: description },
    { label: labels.initiator, value: approverName(approverOf(initiator)) },
    { label: labels.selectTransaction, value: labels.types[ruleType] },
    { label: labels.transactions, value: transaction === everything ? labels.all : (transaction.split("~")[1] ?? transaction) },
    { label: labels.accounts, value: account && (accounts.find(({ value }) => value === account)?.label ?? masked(account)) },
    { label: labels.fromAmount, value: (!!fromAmount || !!toAmount) && { amount: fromAmount ?? 0, currency }, main: false },
    { label: labels.toAmount, value: !!toAmount && { amount: toAmount, currency }, main: false },
    { label: labels.approvalsRequired, value: yesOrNo(rule.approvalRequired) },
    { label: labels.ruleWorkflow, value: rule.approvalRequired && rule.workflowDto?.name },
  ],
  send: saveRule,
  messages: { AUTO_AUTH: labels.ruleSaved },
  actions: ({ ruleId }) => [
    {
      label: labels.delete,
      final: true,
      question: labels.deleteRuleMsg,
      transactionName: headers.rulesDelete,
      messages: { AUTO_AUTH: labels.ruleDeleted },
      onClick: () => deleteRule(ruleId!),
    },
  ],
  fields: (rule) => <RuleFields rule={rule} />,
});
