/*
 * Lets the customer pick a service request to raise in two ways: by its name, or by product, then
 * category, then a row of the table. The submit button raises the request found by name through
 * `raiseFound`, while opening a row passes that row straight to `raise`. All state lives in the
 * view model, and the fields write their choices into it.
 */
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/service-requests-configuration";
import { serviceRequestsBaseMain } from "./view-model";

const { serviceRequest: labels } = nls;

/**
 * This is a function because `info-view` calls its `rootModel` to get the heading and the text.
 */
const help = () => ({ header: labels.raiseNewHelp, description: labels.raiseNewText });

/**
 * Each step appears once the one before it has a value. A change of product empties the category,
 * so the table disappears until a category of the new product is chosen, while the category field
 * stays. Handlers such as `vm.raise` are passed without their object although they use `this`, so
 * they rely on `viewModel` to bind them.
 */
export default screen(
  serviceRequestsBaseMain,
  (vm) => (
    <>
      <Component name="info-view" family="service-requests" rootModel={help} />
      <FormPage
        losesNothing
        submit={labels.raiseNewHeader}
        onSubmit={vm.raiseFound}
        more={
          canOpen("service-request-list") && (
            <CallButton variant="default" size="md" onClick={vm.callView}>
              {labels.trackRequest}
            </CallButton>
          )
        }
      >
        <FormSection>
          <SelectField
            label={labels.searchByName}
            required
            search
            options={optionsFrom(vm.definitions, (all) => all.map(({ id, requestName }) => ({ value: id, label: requestName })))}
            {...field(vm, "definition")}
          />
        </FormSection>
        <FormSection heading={labels.srList}>
          <SelectField label={labels.products} options={vm.products} {...field(vm, "product", vm.productChanged)} />
          {vm.product && (
            <SelectField
              label={labels.requestCategory}
              options={optionsFrom(vm.categories, (all) => all.map(({ id, name }) => ({ value: id, label: name })))}
              {...field(vm, "category")}
            />
          )}
        </FormSection>
        {vm.category && (
          <Table
            label={labels.srList}
            rows={vm.categoryHandle(vm.category)}
            columns={[
              { key: "requestName", label: labels.requestName },
              { key: "description", label: labels.description.description },
              { key: "severity", label: labels.severity },
            ]}
            empty={labels.noRecords}
            onOpen={vm.raise}
          />
        )}
      </FormPage>
    </>
  ),
  { heading: labels.raiseNewHeader, reads: "definitions" },
);
