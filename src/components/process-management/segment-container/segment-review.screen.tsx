/*
 * Shows the entries of all segments for a last check, asks for consent and has the container's
 * view model send them. Editing a segment leads back to the wizard through goToSegment, while the
 * consent is kept in the container's view model.
 */
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { Review } from "@/framework/elements/api/forms/review";
import { type Application, SegmentSummary } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/segment-review";
import type { SegmentContainer } from "./view-model";

/**
 * The container passes a copy made with toJS, so changes to these entries don't reach those of the
 * wizard.
 */
const segmentReview = ({ params, rootModel }: ComponentParams<Pick<Application, "productData">, SegmentContainer>) => ({
  application: observable(params),
  vm: rootModel,
});

/**
 * Confirming sends the copy shown here, but the check for another user's changes compares the
 * wizard's own entries.
 */
export default screen(segmentReview, ({ application, vm }) => (
  <Review
    rows={[]}
    transactionName={vm.name}
    banner={format(nls.reviewMessage, { product: vm.name })}
    onConfirm={() => vm.confirm(application.productData.payload)}
    agreement={
      <TermsField
        label={nls.accept}
        to={JSON.stringify(application.productData.payload)}
        link={nls.terms}
        required={nls.errorForTermsAndCondition}
        {...field(vm, "accepted")}
      >
        <ul>
          {Object.values(nls.clauses).map((clause) => (
            <li key={clause}>{clause}</li>
          ))}
        </ul>
      </TermsField>
    }
  >
    <SegmentSummary whole segments={vm.segments} application={application} onEdit={vm.goToSegment} />
  </Review>
));
