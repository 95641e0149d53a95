import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface WorkflowStep {
  /** The code that a flow's section has or, where it has none, its component. */
  id: string;
  description: string;
  /** Its place among those that can be moved, from 1. */
  sequenceId: number;
  /** It can't be moved before a step of a smaller weight. */
  uiWeightage: number;
}

interface Steps {
  steps: WorkflowStep[];
}

/** The order in which the applications for a product ask for their sections. */
export interface Workflow {
  workflowId: string;
  productClass: string;
  productSubClass?: string;
  productName: string;
  defaultWorkflow: boolean;
  activeStatus: boolean;
  head: Steps;
  /** The first of these groups holds the steps that can be moved. */
  body: { steps: Steps[] };
  tail: Steps;
}

export async function fetchWorkflows(productClass: string, productSubClass = "", showMessage = true): Promise<readonly Workflow[]> {
  const { workflows = [] }: { workflows?: Workflow[] } = await baseService.fetch({
    url: "workflows",
    query: { productClass, productSubClass },
    showMessage,
  });
  return workflows;
}

export const saveWorkflow = (workflow: Workflow): Promise<Answer> => baseService.add({ url: "workflows", data: JSON.stringify(workflow) });

export const updateWorkflow = (workflow: Workflow): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}", data: JSON.stringify(workflow) }, { workFlowId: workflow.workflowId });

export const activateWorkflow = (workFlowId: string): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}/activation" }, { workFlowId });

export const stepsOf = (workflow: Workflow): WorkflowStep[] => [...workflow.head.steps, ...movableSteps(workflow), ...workflow.tail.steps];

export const movableSteps = ({ body }: Workflow): WorkflowStep[] => body.steps[0]?.steps ?? [];

/** Whether the steps may stand in a new order: none that has moved stands before one of a smaller weight. */
export const isMoveAllowed = (order: readonly WorkflowStep[], before: readonly WorkflowStep[]): boolean =>
  order.slice(0, -1).every(({ id, uiWeightage }, at) => id === before[at]!.id || uiWeightage <= order[at + 1]!.uiWeightage);
