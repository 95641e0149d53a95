import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { ApplicationWorkflow, ApplicationWorkflowStep } from "@/records/applications";

export const fetchWorkflows = (productClass: string, productSubClass = "", showMessage = true): Promise<readonly ApplicationWorkflow[]> =>
  fetchList("workflows", {
    url: "workflows",
    query: { productClass, productSubClass },
    showMessage,
  });

interface ProductClass {
  code: string;
  description: string;
  /** A product's code is its sub-class, a "|" and more; without a sub-class there is no "|". */
  products: { code: string; description: string }[];
}

export const fetchProducts = (): Promise<readonly ProductClass[]> => fetchOnlyList({ url: "workflows/products" });

export const subClassOf = (product: string) => product.slice(0, Math.max(0, product.indexOf("|")));

/** By its number alone, as a request to activate it names it: the bank lists flows by their product. */
export async function findWorkflow(workFlowId: string): Promise<ApplicationWorkflow> {
  const products = (await fetchProducts()).flatMap(({ code, products }) =>
    products.map((product) => [code, subClassOf(product.code)] as const),
  );
  const lists = await Promise.all(products.map(([productClass, subClass]) => fetchWorkflows(productClass, subClass)));
  return lists.flat().find(({ workflowId }) => workflowId === workFlowId)!;
}

export const saveWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> => baseService.add({ url: "workflows", body: workflow });

export const updateWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}", body: workflow }, { workFlowId: workflow.workflowId });

export const activateWorkflow = (workFlowId: string): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}/activation" }, { workFlowId });

export const stepsOf = (workflow: ApplicationWorkflow): ApplicationWorkflowStep[] => [
  ...(workflow.head.steps ?? []),
  ...movableSteps(workflow),
  ...(workflow.tail.steps ?? []),
];

export const movableSteps = ({ body }: ApplicationWorkflow): ApplicationWorkflowStep[] => body.steps[0]?.steps ?? [];

/** Whether the steps may stand in a new order: none that has moved stands before one of a smaller weight. */
export const isMoveAllowed = (order: readonly ApplicationWorkflowStep[], before: readonly ApplicationWorkflowStep[]): boolean =>
  order.slice(0, -1).every(({ id, uiWeightage }, at) => id === before[at]!.id || uiWeightage <= order[at + 1]!.uiWeightage);
