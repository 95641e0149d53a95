/*
 * Lets the user choose a product class and a product, and lists the application flows of that
 * product. Each choice drops what depended on the one before: a new class empties the product and
 * the flows, and a new product reads its flows again. From the table, a flow can be activated, or
 * opened in the configuration screen together with the default flow.
 */
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ApplicationWorkflow } from "@/records/applications";
import { nls } from "../workflow-configuration.texts";
import { activateWorkflow, fetchProducts, fetchWorkflows, subClassOf } from "../workflows";

const workflowBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    classes: reading(fetchProducts),
    productClass: "",
    product: "",
    flows: reading(fetchWorkflows),
    // A new model has no product, so only the classes are read. If the same model is opened again
    // with a product chosen, its flows are read again too, since they may have changed meanwhile.
    opened() {
      this.classes.read();
      if (this.product) this.flows.read(this.productClass, subClassOf(this.product));
    },
    // The old product belongs to the old class, so it can't stay chosen. No flows are read until
    // the user chooses a product of the new class.
    changeClass() {
      this.product = "";
      this.flows.clear();
    },
    // Clearing comes first, so that the old product's flows don't appear under the new product's
    // name. If the choice was emptied, nothing is read.
    changeProduct() {
      this.flows.clear();
      if (this.product) this.flows.read(this.productClass, subClassOf(this.product));
    },
    // Passes the default flow as `original` beside the chosen one. When a custom flow is created
    // from the default, both are the same object. The flows have to be loaded and include a
    // default one, as the two `!` take for granted.
    configure(workflow: ApplicationWorkflow, productName: string) {
      const original = this.flows.value!.find(({ defaultWorkflow }) => defaultWorkflow)!;
      dashboard.loadComponent("workflow-configuration", { workflow, original, productName });
    },
  });

/**
 * Just the fields that the two lookups below need, so they don't depend on the rest of the model.
 */
type Chosen = Pick<ReturnType<typeof workflowBase>, "classes" | "productClass" | "product">;

/**
 * Gives an empty list while the classes are loading or none is chosen, so the product field always
 * has an array as its options.
 */
const productsOf = ({ classes, productClass }: Chosen) => classes.value?.find(({ code }) => code === productClass)?.products ?? [];

/**
 * Turns the chosen product's code into its description, for the table's heading and the
 * configuration screen. It is empty if the code isn't found among the products of the class.
 */
const nameOf = (vm: Chosen) => productsOf(vm).find(({ code }) => code === vm.product)?.description ?? "";

/** The order of steps in the application for a product. Bank staff use the default flow, or create a custom one. */
export default screen(
  workflowBase,
  (vm) => (
    <>
      <FormSection heading={nls.productConfiguration}>
        <SelectField label={nls.productClass} options={vm.classes} {...field(vm, "productClass", vm.changeClass)} />
        <SelectField label={nls.product} disabled={!vm.productClass} options={productsOf(vm)} {...field(vm, "product", vm.changeProduct)} />
      </FormSection>
      {vm.product && (
        <Loaded reading={vm.flows} empty={nls.noFlow}>
          {(flows) => <Flows productName={nameOf(vm)} flows={flows} onConfigure={vm.configure} />}
        </Loaded>
      )}
    </>
  ),
  { heading: nls.header },
);

interface FlowsProps {
  productName: string;
  flows: readonly ApplicationWorkflow[];
  onConfigure: (workflow: ApplicationWorkflow, productName: string) => void;
}

/**
 * The actions depend on the flow and on how many there are. A single active default flow offers
 * just the creation of a custom one. With an active default and an inactive custom flow, the
 * default offers nothing, and the custom one can be edited or activated. An action that doesn't
 * apply is false in the list.
 */
function Flows({ productName, flows, onConfigure }: FlowsProps) {
  return (
    <PageSection heading={productName}>
      <Table
        label={nls.productFlow}
        rows={flows}
        columns={[
          { key: "flowType", label: nls.flowType, value: ({ defaultWorkflow }) => (defaultWorkflow ? nls.default : nls.custom) },
          {
            key: "status",
            label: nls.status,
            value: ({ activeStatus }) =>
              activeStatus ? <StatusBadge kind="good">{nls.active}</StatusBadge> : <StatusBadge>{nls.inactive}</StatusBadge>,
          },
        ]}
        details={(workflow) => <Component name="workflow-confirm" params={{ workflow }} />}
        actions={(workflow) => [
          !workflow.defaultWorkflow && { label: nls.edit, onClick: () => onConfigure(workflow, productName) },
          flows.length === 1 && { label: nls.createCustomFlow, onClick: () => onConfigure(workflow, productName) },
          !workflow.activeStatus && {
            label: nls.activateFlow,
            question: nls.activateQuestion,
            transactionName: nls.activateFlow,
            onClick: () => activateWorkflow(workflow.workflowId),
          },
        ]}
      />
    </PageSection>
  );
}
