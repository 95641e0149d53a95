import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { ApplicationWorkflow, ApplicationWorkflowStep } from "@/records/applications";

export const fetchWorkflows = (productClass: string, productSubClass = "", how?: CallOptions): Promise<readonly ApplicationWorkflow[]> =>
  fetchList("workflows", {
    url: "workflows",
    query: { productClass, productSubClass },
    ...how,
    lists: ["body.steps"],
  });

interface Product {
  /** The product's sub-class, followed by `|` and other text. Without a sub-class, there is no `|`. */
  code: string;
  description: string;
}

interface ProductClass {
  code: string;
  description: string;
  products: Product[];
}

export const fetchProducts = (): Promise<readonly ProductClass[]> => fetchOnlyList({ url: "workflows/products", lists: ["products"] });

export const subClassOf = (product: string) => product.slice(0, Math.max(0, product.indexOf("|")));

/** Finds a flow's product, and all flows of that product. The bank only lists flows by product, so all products have to be searched. */
export async function findProduct(workFlowId: string): Promise<{ product: Product; flows: readonly ApplicationWorkflow[] }> {
  const classes = await fetchProducts();
  const found = await Promise.all(
    classes.flatMap(({ code, products }) =>
      products.map(async (product) => ({ product, flows: await fetchWorkflows(code, subClassOf(product.code)) })),
    ),
  );
  return found.find(({ flows }) => flows.some(({ workflowId }) => workflowId === workFlowId))!;
}

export const saveWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> => baseService.add({ url: "workflows", body: workflow });

export const oneWorkflow = { url: "workflows/{workFlowId}" } as const;

export const updateWorkflow = (workflow: ApplicationWorkflow): Promise<Answer> =>
  baseService.update({ ...oneWorkflow, body: workflow }, { workFlowId: workflow.workflowId });

export const activateWorkflow = (workFlowId: string): Promise<Answer> =>
  baseService.update({ url: "workflows/{workFlowId}/activation" }, { workFlowId });

export const stepsOf = (workflow: ApplicationWorkflow): ApplicationWorkflowStep[] => [
  ...(workflow.head.steps ?? []),
  ...movableSteps(workflow),
  ...(workflow.tail.steps ?? []),
];

export const movableSteps = ({ body }: ApplicationWorkflow): ApplicationWorkflowStep[] => body.steps[0]?.steps ?? [];

/** True if the new order is allowed: a step that has moved can't stand directly before one with a smaller weight. */
export const isMoveAllowed = (order: readonly ApplicationWorkflowStep[], before: readonly ApplicationWorkflowStep[]): boolean =>
  order.slice(0, -1).every(({ id, uiWeightage }, at) => id === before[at]!.id || uiWeightage <= order[at + 1]!.uiWeightage);
