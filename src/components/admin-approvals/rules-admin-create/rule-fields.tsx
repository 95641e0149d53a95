/*
 * Renders the form for an approval rule: its name and initiator, the transactions it covers, and
 * the workflow that approves them. The fields write straight into the Edited object they're given,
 * and the observer renders again when it changes. The rule type steers much of the form, as it
 * decides which tasks are loaded and whether amounts are asked for. The initiator in turn narrows
 * the workflows on offer.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { joinTexts, masked } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { AmountRange } from "@/framework/elements/api/fields/amount-range";
import { AnyOf } from "@/framework/elements/api/fields/any-of";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { UserInput } from "@/framework/elements/api/people/user-input";
import { approverOf } from "../approver";
import { nls } from "../rules-admin/texts";
import { choiceValue, type Edited, everything, fetchAccounts, fetchTasks, hasAmount } from "./edited";
import { NewWorkflow } from "./new-workflow";
import { fetchWorkflowChoices, workflowsFor } from "./workflows-for";

const { rules: labels, validationMsg } = nls;

/** The types of transactions that a rule can cover. The bank's staff have only maintenance and administration. */
const typesFor = (partyId: string | null) =>
  optionsOf(
    labels.types,
    partyId ? ["FINANCIAL", "NONFINANCIAL", "AMOUNT_FINANCIAL", "ADMINISTRATION"] : ["MAINTENANCE", "ADMINISTRATION"],
  );

export const RuleFields = observer(({ rule }: { rule: Edited }) => {
  // A ruleId exists only for a stored rule, and it locks the rule code. The partyId separates a
  // company's rule from one for the bank's staff, who get other types and no account field.
  const { partyId, ruleType, ruleId } = rule;
  // Kept in state so that one reading serves all types. The type is passed as an argument on each
  // read.
  const [tasks] = useState(() => reading(fetchTasks));
  // Runs at first and again whenever the type changes. The void discards the promise, since React
  // expects an effect to return nothing or a cleanup function.
  useEffect(() => void tasks.read(ruleType), [tasks, ruleType]);
  // The whole reading is kept, not just its value, because NewWorkflow calls its retry to load the
  // list again after a save.
  const choices = useReading(() => fetchWorkflowChoices(partyId));
  // Remembers the workflow that the rule had when the form opened, as there's no setter. It
  // supplies the label and the entry for a stored workflow that is no longer among the choices.
  const [begun] = useState(rule.workflowDto);
  // Hooks can't be conditional, so this runs for staff rules too. Without a partyId, fetchAccounts
  // returns an empty list and makes no request.
  const accounts = useReading(() => fetchAccounts(partyId));
  // Undefined during a read, so that tasks of the previous type can't appear under the new one.
  const ofType = tasks.busy ? undefined : tasks.value;
  return (
    <>
      <FormSection help={nls.info.createHelpDescription}>
        <TextField
          label={labels.ruleCode}
          required={validationMsg.validRuleCode}
          maxLength={40}
          disabled={!!ruleId}
          {...field(rule, "ruleName")}
        />
        <TextField label={labels.ruleDescription} required={validationMsg.validRuleDesc} maxLength={80} {...field(rule, "description")} />
        <UserInput label={labels.selectInitiator} choice={rule.initiator} partyId={partyId ?? undefined} />
      </FormSection>
      <FormSection heading={labels.transactions}>
        <SelectField
          label={labels.selectTransaction}
          required
          options={typesFor(partyId)}
          {...field(rule, "ruleType", () => {
            // A task of the old type may not belong to the new one, so the choice goes back to all
            // transactions. Amounts are left as they are, and sentOf omits them if the new type
            // has none.
            rule.transaction = everything;
          })}
        />
        <SelectField
          label={labels.transactions}
          required
          options={optionsFrom(tasks, () => [
            { value: everything, label: labels.all },
            ...ofType!.map((task) => ({ value: choiceValue(task), label: task.name })),
          ])}
          {...field(rule, "transaction")}
        />
        {partyId && (
          <SelectField
            label={labels.accounts}
            placeholder={labels.all}
            empty={labels.noAccounts}
            options={accounts}
            storedLabel={masked}
            {...field(rule, "account")}
          />
        )}
        {hasAmount(ruleType) && (
          <AnyOf missing={validationMsg.noAmount}>
            <AmountRange from={field(rule, "fromAmount")} to={field(rule, "toAmount")} currency={rule.currency} />
          </AnyOf>
        )}
      </FormSection>
      <FormSection heading={labels.workflowDetails}>
        <YesNo label={labels.approvalsRequired} {...field(rule, "approvalRequired")}>
          <SelectField
            label={labels.ruleWorkflow}
            name="workflow"
            storedLabel={() => begun?.name}
            required
            options={optionsFrom(choices, (all) =>
              workflowsFor(approverOf(rule.initiator), all).map(({ workFlowId, name, description }) => ({
                value: workFlowId!,
                label: joinTexts([name, description]),
              })),
            )}
            value={() => rule.workflowDto?.workFlowId ?? ""}
            onChange={(chosen) => {
              // Searches all workflows, not only those that fit the initiator. Finds nothing while
              // the choices are still loading.
              const workflow = choices.value?.workflows.find(({ workFlowId }) => workFlowId === chosen);
              // There are three cases. If "W1" is among the choices, its ID and name are stored.
              // If it isn't, it can only be the stored workflow, so the one from the start is put
              // back. An empty choice clears the workflow.
              rule.workflowDto = workflow ? { workFlowId: workflow.workFlowId!, name: workflow.name } : chosen ? begun : undefined;
            }}
          />
          <NewWorkflow partyId={partyId} onSaved={choices.retry} />
        </YesNo>
      </FormSection>
    </>
  );
});
