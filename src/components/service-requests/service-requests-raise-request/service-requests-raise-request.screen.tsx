/*
 * Draws the form for raising a service request. If there are categories, two linked selects let
 * the customer change the request: a new category runs `vm.categoryChanged`, which selects the
 * first request in it, and the second select offers what `vm.offered` returns. Without categories
 * there are no selects, and the form is about the request that was passed in. Submitting calls
 * `vm.submit`, which also loads the confirmation.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/service-requests-configuration";
import { raiseRequest } from "./view-model";

const { serviceRequest: labels } = nls;

/**
 * `vm.definition` is derived from the selection, so the heading, description and severity change
 * with either select and need no handler of their own.
 */
export default screen(
  raiseRequest,
  (vm, dashboard) => (
    <FormPage onSubmit={vm.submit} onBack={dashboard.hideDetails}>
      {vm.SRCategoryList.length > 0 && (
        <FormSection>
          <SelectField
            label={labels.requestCategory}
            required
            options={vm.SRCategoryList.map(({ id, name }) => ({ value: id, label: name }))}
            {...field(vm, "category", vm.categoryChanged)}
          />
          <SelectField
            label={labels.requestName}
            required
            options={vm.offered.map(({ id, requestName }) => ({ value: id, label: requestName }))}
            {...field(vm, "id")}
          />
        </FormSection>
      )}
      <PageSection heading={vm.definition.requestName}>
        <Rows
          rows={[
            { label: labels.description.description, value: vm.definition.description },
            { label: labels.severity, value: vm.definition.severity },
          ]}
        />
      </PageSection>
      <FormSection>
        <CommentBox label={labels.batchProcessApprovals.remarks} required={labels.messages.remarks} {...field(vm, "remarks")} />
      </FormSection>
    </FormPage>
  ),
  { heading: labels.raiseNewHeader },
);
