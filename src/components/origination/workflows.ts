import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { ApplicationWorkflow, ApplicationWorkflowStep } from "@/records/applications";

export const fetchWorkflows = (productClass: string, productSubClass = "", showMessage = true): Promise<readonly ApplicationWorkflow[]> =>
  fetchList("workflows", {
    url: "workflows",
    query: { productClass, productSubClass },
    showMessage,
  });

export const saveWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> =>
  baseService.add({ url: "workflows", data: JSON.stringify(workflow) });

export const updateWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}", data: JSON.stringify(workflow) }, { workFlowId: workflow.workflowId });

export const activateWorkflow = (workFlowId: string): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}/activation" }, { workFlowId });

export const stepsOf = (workflow: ApplicationWorkflow): ApplicationWorkflowStep[] => [
  ...workflow.head.steps,
  ...movableSteps(workflow),
  ...workflow.tail.steps,
];

export const movableSteps = ({ body }: ApplicationWorkflow): ApplicationWorkflowStep[] => body.steps[0]?.steps ?? [];

/** Whether the steps may stand in a new order: none that has moved stands before one of a smaller weight. */
export const isMoveAllowed = (order: readonly ApplicationWorkflowStep[], before: readonly ApplicationWorkflowStep[]): boolean =>
  order.slice(0, -1).every(({ id, uiWeightage }, at) => id === before[at]!.id || uiWeightage <= order[at + 1]!.uiWeightage);
