import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Application } from "./application";
import type { Stage } from "./flows";
import { fetchWorkflows, stepsOf } from "./workflows";

/** Puts the sections of a flow in the order that staff have set for the product. Without one, they stay as they are. */
export async function inStaffOrder(stages: readonly Stage[], application: Application): Promise<readonly Stage[]> {
  const { productClassName, productType } = application;
  const workflows = await unlessFailed(() => fetchWorkflows(productClassName, productType, { showMessage: false }), []);
  const active = workflows.find(({ activeStatus }) => activeStatus);
  if (!active || active.defaultWorkflow) return stages;
  const order = stepsOf(active).map(({ id }) => id);
  const placeOf = ({ id, workflowId = id }: Stage) => order.indexOf(workflowId);
  const sorted = (sections: readonly Stage[]): Stage[] => {
    const inOrder = sections.filter((section) => placeOf(section) >= 0).sort((a, b) => placeOf(a) - placeOf(b));
    return sections.map((section) => {
      const next = placeOf(section) >= 0 ? inOrder.shift()! : section;
      return next.stages ? { ...next, stages: sorted(next.stages) } : next;
    });
  };
  // The pages keep their order. Only the sections within a page are moved.
  return stages.map((stage) => (stage.stages ? { ...stage, stages: sorted(stage.stages) } : stage));
}
