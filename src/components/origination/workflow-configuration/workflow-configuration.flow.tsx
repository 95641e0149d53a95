/*
 * Lets staff reorder the middle steps of a product's flow and send the result as its custom flow.
 * The editor replaces the workflow in the entered values after each permitted move, and the
 * request is built from that workflow. An approver has no entered values, so the review data is
 * then put together from the request and the bank's flows. Whether the flow is new decides if it
 * is read again, which address it has and how it is sent.
 */
import { SimpleGrid } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Component } from "@/framework/component";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { OrderedList } from "@/framework/elements/api/display/ordered-list";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { flow } from "@/framework/elements/api/forms/flow";
import type { ApplicationWorkflow, ApplicationWorkflowStep } from "@/records/applications";
import { nls } from "../workflow-configuration.texts";
import { findProduct, isMoveAllowed, movableSteps, oneWorkflow, saveWorkflow, stepsOf, updateWorkflow } from "../workflows";

interface Params {
  /** The product's custom flow. If there is none yet, the default flow, from which the custom one starts. */
  workflow: ApplicationWorkflow;
  /**
   * The product's default flow. It is shown for comparison, and its ID tells whether the custom
   * flow exists yet.
   */
  original: ApplicationWorkflow;
  productName: string;
}

const initialValues = (params: Params) => ({ ...params, isChanged: false, showsOriginal: false });

const Editor = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => {
  const [refused, setRefused] = useState(false);
  const { workflow, original, showsOriginal } = entered;
  // These are the steps as they stand after the last accepted move, not as the bank stored them.
  // Each move is judged against them.
  const before = movableSteps(workflow);
  // Compares the objects themselves, not their IDs. This works because stepsOf puts the same step
  // objects into the list as movableSteps returns.
  const isFixed = (step: ApplicationWorkflowStep) => !before.includes(step);
  // Takes the whole list in its new order and cuts out the part between the head and the tail.
  // With 1 head step and 5 movable ones, it takes the rows at index 1 to 5.
  const move = (all: ApplicationWorkflowStep[]) => {
    const from = (workflow.head.steps ?? []).length;
    const order = all.slice(from, from + before.length);
    // A fixed step within this part means that a step was moved past the head or the tail.
    // Otherwise the weights decide: if steps with weights 10, 20 and 30 become 30, 10, 20, the
    // first has moved and stands before a smaller weight, so the move is refused. A refusal leaves
    // the entered workflow untouched.
    if (order.some(isFixed) || !isMoveAllowed(order, before)) return setRefused(true);
    // Numbers start at 1 within the movable steps, without counting the head. The steps are
    // copied, so the objects in the original flow keep their numbers.
    const steps = order.map((step, at) => ({ ...step, sequenceId: at + 1 }));
    entered.workflow = { ...workflow, body: { ...workflow.body, steps: [{ ...workflow.body.steps[0], steps }] } };
    entered.isChanged = true;
  };
  return (
    <>
      <SwitchField label={showsOriginal ? nls.hideDefaultFlow : nls.showDefaultFlow} {...field(entered, "showsOriginal")} />
      <SimpleGrid cols={{ base: 1, md: showsOriginal ? 2 : 1 }}>
        <PageSection heading={nls.customFlow} caption={nls.dragAndDrop}>
          <OrderedList
            label={nls.customFlow}
            rows={stepsOf(workflow)}
            nameOf={({ description }) => description}
            fixed={isFixed}
            onOrder={move}
          />
        </PageSection>
        {showsOriginal && (
          <div>
            <Component name="workflow-confirm" params={{ workflow: original }} />
          </div>
        )}
      </SimpleGrid>
      {refused && (
        <InfoDialog title={nls.changeFlow} onClose={() => setRefused(false)}>
          {nls.notPermitted}
        </InfoDialog>
      )}
    </>
  );
});

/**
 * Holds as long as the custom flow still carries the ID of the default flow it was copied from.
 */
const isNew = ({ workflow, original }: Params) => workflow.workflowId === original.workflowId;

/** Changes the order of the steps in a product's custom flow. Its review is also shown to the approver when a flow is activated. */
export default flow({
  transactionName: nls.header,
  heading: nls.productConfiguration,
  // A new flow has nothing of its own to read at the bank. An existing one is fetched again, so
  // that editing starts from its stored order.
  read: (params: Params) =>
    !isNew(params) &&
    (async () => {
      const { workflowId } = params.workflow;
      return { workflow: (await findProduct(workflowId)).flows.find((flow) => flow.workflowId === workflowId) };
    }),
  initialValues,
  beforeBack: ({ isChanged }) => (isChanged ? nls.backQuestion : undefined),
  // A new flow has no address yet, because its ID is still that of the default flow.
  endpoint: (entered) => !isNew(entered) && [oneWorkflow, { workFlowId: entered.workflow.workflowId }],
  fields: (entered) => <Editor entered={entered} />,
  // The default flow stays the active one until a new one is activated.
  request: (entered): ApplicationWorkflow => ({
    ...entered.workflow,
    defaultWorkflow: false,
    activeStatus: entered.workflow.activeStatus && !isNew(entered),
  }),
  // A new flow has the ID of the default flow from which it started. A request to activate a flow contains only its ID.
  async reviewData(sent: ApplicationWorkflow & { workFlowId?: string }, entered?: ReturnType<typeof initialValues>) {
    if (entered) return { workflow: sent, original: entered.original, productName: entered.productName };
    // An activation request spells the key workFlowId, while a saved flow has workflowId. A new
    // flow carries the default flow's ID, so the search finds the right product for it too.
    const id = sent.workFlowId ?? sent.workflowId;
    const { product, flows } = await findProduct(id);
    return {
      workflow: sent.body ? sent : flows.find(({ workflowId }) => workflowId === id)!,
      original: flows.find(({ defaultWorkflow }) => defaultWorkflow)!,
      productName: product.description,
    };
  },
  rows: (_, { workflow: { defaultWorkflow }, productName }) => [
    { label: nls.productName, value: productName },
    { label: nls.flowType, value: defaultWorkflow ? nls.default : nls.custom },
  ],
  // A default flow is shown alone, since the second column would only repeat it.
  details: (_, { workflow, original }) => (
    <SimpleGrid cols={{ base: 1, md: 2 }}>
      <div>
        <Component name="workflow-confirm" params={{ workflow }} />
      </div>
      {!workflow.defaultWorkflow && (
        <div>
          <Component name="workflow-confirm" params={{ workflow: original }} />
        </div>
      )}
    </SimpleGrid>
  ),
  isNew,
  send: (workflow, { isNew }) => (isNew ? saveWorkflow(workflow) : updateWorkflow(workflow)),
  messages: { AUTO_AUTH: nls.saved },
});
