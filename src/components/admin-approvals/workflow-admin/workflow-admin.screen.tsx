/*
 * Searches for workflows by code or description and opens the page for a single one. The party ID
 * isn't an input: it enters the criteria from the parameters and is passed on unchanged, which
 * keeps the search and the next page with the same company.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchWorkflow } from "../workflows";
import { WorkflowHelp } from "./help";
import { nls } from "./texts";

const { workflow: labels, info } = nls;

interface Params {
  /** The company whose workflows are searched. Without it, the bank's own. */
  partyId?: string;
}

/** Searches for approval workflows. */
export default searchScreen({
  heading: ({ partyId }: Params) => (partyId ? labels.workflowDetails : labels.adminWorkflowDetails),
  cancels: true,
  above: <WorkflowHelp />,
  // An absent party ID becomes an empty string here, which searchWorkflow leaves out of the query.
  initialValues: ({ partyId = "" }) => ({ partyId, workflowName: "", description: "" }),
  search: searchWorkflow,
  fields: (criteria) => (
    <>
      <TextField label={labels.workflowCode} {...field(criteria, "workflowName")} />
      <TextField label={labels.workflowDescription} {...field(criteria, "description")} />
    </>
  ),
  label: labels.workflowTable,
  empty: info.noRecordFound,
  atLeastOne: info.noDescription,
  columns: [
    { key: "name", label: labels.workflowCode },
    { key: "description", label: labels.workflowDescription },
    { key: "steps", label: labels.approvalLevels, value: ({ steps }) => steps?.length },
  ],
  onOpen({ workFlowId }, dashboard, { partyId }) {
    dashboard.loadComponent("workflow-admin-view", { workFlowId: workFlowId!, partyId });
  },
  // Passing no workflow ID is what makes the next page start a new workflow.
  onCreate(dashboard, { partyId }) {
    dashboard.loadComponent("workflow-admin-view", { partyId });
  },
});
