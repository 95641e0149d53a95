/*
 * Serves the order of steps in which customers apply for a product, and lets administrators change
 * it. A product has a default flow and at most one custom flow, which is saved as a rearranged
 * copy of the default. Both ways of saving go through `reordered`, which takes nothing but the
 * order from the request. Flows live in the shared `workflows` list and are changed in place, so
 * the next read shows the result.
 */
import { digits } from "../server/digits";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { type Workflow, workflowOf, workflows, workflowsOf } from "./data/workflows";

/**
 * The keys are compared with each flow's `productClass`. A class without a default flow is still
 * listed, with no products.
 */
const classes: Record<string, string> = {
  CASA: "Savings and Checking Accounts",
  TERM_DEPOSITS: "Term Deposits",
  CREDIT_CARD: "Credit Cards",
  LOANS: "Loans",
};

const steps = { steps: listOf({ id: "text", description: "text", sequenceId: "number", uiWeightage: "number" }) } as const;
/**
 * What the page sends for a new flow and for a change. `defaultWorkflow` is never read, and
 * `activeStatus` counts only for a new flow. `workflowId` names the flow to copy, and it also
 * tells which product to show with the transaction.
 */
const workflow = {
  workflowId: "text",
  defaultWorkflow: "flag",
  activeStatus: "flag",
  head: steps,
  body: { steps: listOf(steps) },
  tail: steps,
} as const;

/**
 * Returns a new array, so callers can sort it without disturbing the flow.
 */
const idsOf = ({ steps }: { steps: { id: string }[] }) => steps.map(({ id }) => id);

/** Leaves out the product, since the page has asked for its flows. */
const asListed = ({ productClass: _, productSubClass: __, productName: ___, ...flow }: Workflow) => flow;

/** Returns a flow with its movable steps in the new order. Everything else stays as in the original. */
function reordered(original: Workflow, sent: Pick<Workflow, "head" | "body" | "tail">): Pick<Workflow, "head" | "body" | "tail"> {
  // Only the first group of the body can be rearranged. The request may spread its steps over
  // several groups, which are joined into one here.
  const [movable] = original.body.steps;
  const order = sent.body.steps.flatMap(idsOf);
  // Compares the IDs as joined text, so both the order and the number of steps must match.
  const isSame = (before: { steps: { id: string }[] }, now: { steps: { id: string }[] }) => `${idsOf(before)}` === `${idsOf(now)}`;
  if (!isSame(original.head, sent.head) || !isSame(original.tail, sent.tail))
    refuse("PERN_ORW_0001", "The first and last steps can't be moved.");
  // Sorting both sides ignores the order but finds missing, unknown and repeated steps: "c,a,b"
  // passes for "a,b,c", while "a,a,b" doesn't. `order` is copied first because its own order is
  // still needed.
  if (`${[...order].sort()}` !== `${idsOf(movable!).sort()}`) refuse("PERN_ORW_0002", "A flow must have each of the product's steps once.");
  // The steps themselves come from the stored flow and are numbered from 1 again. The lookup can't
  // fail, since the check above has matched all IDs.
  const moved = order.map((id, at) => ({ ...movable!.steps.find((step) => step.id === id)!, sequenceId: at + 1 }));
  // A step may not come before one with a lower weight. Weights 1, 2, 2 pass, and 1, 3, 2 are
  // refused at the 3. Steps of equal weight can be swapped freely.
  if (moved.some(({ uiWeightage }, at) => moved[at + 1] && uiWeightage > moved[at + 1]!.uiWeightage))
    refuse("PERN_ORW_0003", "Workflow step movement to desired point is not permitted.");
  return { head: original.head, body: { steps: [{ steps: moved }] }, tail: original.tail };
}

export default [
  // Open to everyone, since visitors' applications need the active flow, too.
  by(
    "anyone",
    get("workflows?productClass={productClass}&productSubClass={productSubClass}", ({ productClass, productSubClass }) => ({
      workflows: workflowsOf(productClass, productSubClass).map(asListed),
    })),
  ),
  by(
    ["ADMIN"],
    [
      get("workflows/products", () => ({
        productClasses: Object.entries(classes).map(([code, description]) => ({
          code,
          description,
          products: workflows
            .filter(({ productClass, defaultWorkflow }) => productClass === code && defaultWorkflow)
            .map(({ productSubClass, productName }) => ({
              code: productSubClass ? `${productSubClass}|${productName}` : productName,
              description: productName,
            })),
        })),
      })),
      task(
        "OR_M_WFL",
        "Origination Workflow Configuration",
        [
          post("workflows", workflow, ({ body }) => {
            const { productClass, productSubClass } = workflowOf(body.workflowId);
            // Relies on the default flow coming first. A second entry means that a custom flow
            // exists.
            const [original, custom] = workflowsOf(productClass, productSubClass);
            if (custom) refuse("PERN_ORW_0005", "This product already has a custom flow.");
            const workflowId = `WF${digits(4)}`;
            const { activeStatus } = body;
            // The later members win: the copy takes its product from the original, then the new
            // order, then its own ID and flags.
            workflows.push({ ...original!, ...reordered(original!, body), workflowId, defaultWorkflow: false, activeStatus });
            return { workflowId };
          }),
          put("workflows/{workFlowId}", workflow, ({ workFlowId, body }) => {
            const changed = workflowOf(workFlowId);
            if (changed.defaultWorkflow) refuse("PERN_ORW_0006", "A default flow can't be changed.");
            // `reordered` finishes before anything is assigned, so a refused order leaves the
            // stored flow untouched.
            Object.assign(changed, reordered(changed, body));
          }),
        ],
        { lists: ({ body }) => ({ creditAccountName: workflowOf(body.workflowId).productName }) },
      ),
      task(
        "OR_M_WFA",
        "Activate Flow",
        put("workflows/{workFlowId}/activation", ({ workFlowId }) => {
          const chosen = workflowOf(workFlowId);
          // Compares the objects themselves, so exactly the chosen flow ends up active and the
          // product's other one is switched off.
          for (const flow of workflowsOf(chosen.productClass, chosen.productSubClass)) flow.activeStatus = flow === chosen;
        }),
        {
          single: true,
          lists: ({ workFlowId }) => ({ creditAccountName: workflowOf(workFlowId).productName }),
        },
      ),
    ],
  ),
];
