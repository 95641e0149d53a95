import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchRules, type Rule, type RuleCriteria } from "../approval-rules";
import { nameOf } from "../approver";
import { nls } from "./texts";

const { rules: labels, headers, info } = nls;

interface Params {
  /** The company whose rules these are; without one they are the bank's. */
  partyId?: string;
}

const blank: RuleCriteria = { partyId: "", description: "", initiatorUserGroup: "", ruleName: "", workflowId: "" };

const approvalRules = ({ dashboard, params: { partyId } }: ComponentParams<Params>) =>
  viewModel({
    criteria: observable({ ...blank, partyId: partyId ?? "" }),
    found: reading(fetchRules),

    opened() {
      dashboard.headerName = partyId ? headers.ruleMaintainance : headers.rulesAdmin;
      this.found.retry(); // what was found may have changed meanwhile
    },
    open: ({ ruleId }: Rule) => dashboard.loadComponent("rules-admin-create", { ruleId, partyId }),
    create: () => dashboard.loadComponent("rules-admin-create", { partyId }),
  });

/** Finds the rules that say which requests wait for whom. */
export default screen(approvalRules, ({ criteria, found, open, create }) => (
  <SearchPage<RuleCriteria, Rule>
    criteria={criteria}
    results={found}
    onCreate={create}
    label={labels.results}
    empty={info.noRecordFound}
    onOpen={open}
    columns={[
      { key: "ruleName", label: labels.ruleCode },
      { key: "description", label: labels.ruleDescription },
      { key: "initiator", label: labels.initiator, value: ({ initiator }) => nameOf(initiator) },
      { key: "workflow", label: labels.ruleWorkflow, value: ({ workflowDto }) => workflowDto?.name },
    ]}
  >
    <TextField label={labels.ruleCode} required={!criteria.description && info.noDescription} {...field(criteria, "ruleName")} />
    <TextField label={labels.ruleDescription} {...field(criteria, "description")} />
  </SearchPage>
));
