import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { searchWorkflow, type Workflow, type WorkflowCriteria } from "../workflows";
import { nls } from "./texts";

const { workflow: labels, info } = nls;

interface Params {
  /** The company whose workflows these are; without one they are the bank's. */
  partyId?: string;
}

const workflows = ({ dashboard, params: { partyId } }: ComponentParams<Params>) =>
  viewModel({
    criteria: observable<WorkflowCriteria>({ partyId: partyId ?? "", workflowName: "", description: "" }),
    found: reading(searchWorkflow),

    opened() {
      dashboard.headerName = partyId ? labels.workflowDetails : labels.adminWorkflowDetails;
      this.found.retry(); // what was found may have changed meanwhile
    },
    open: ({ workFlowId }: Workflow) => dashboard.loadComponent("workflow-admin-view", { workFlowId: workFlowId!, partyId }),
    create: () => dashboard.loadComponent("workflow-admin-view", { partyId }),
  });

/** Finds the ways that requests take through their approvers. */
export default screen(workflows, ({ criteria, found, open, create }) => (
  <SearchPage<WorkflowCriteria, Workflow>
    criteria={criteria}
    results={found}
    onCreate={create}
    label={labels.workflowTable}
    empty={info.noRecordFound}
    onOpen={open}
    columns={[
      { key: "name", label: labels.workflowCode },
      { key: "description", label: labels.workflowDescription },
      { key: "steps", label: labels.approvalLevels, value: ({ steps }) => steps.length },
    ]}
  >
    <TextField label={labels.workflowCode} required={!criteria.description && info.noDescription} {...field(criteria, "workflowName")} />
    <TextField label={labels.workflowDescription} {...field(criteria, "description")} />
  </SearchPage>
));
