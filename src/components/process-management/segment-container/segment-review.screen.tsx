import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { Review } from "@/framework/elements/api/forms/review";
import { SegmentSummary } from "@/framework/elements/api/forms/segment";
import { screenOf } from "@/framework/screen";
import { nls } from "@/resources/nls/segment-review";
import type { SegmentContainer } from "./view-model";

export default screenOf<SegmentContainer>((vm) => (
  <Review
    rows={[]}
    transactionName={vm.name}
    banner={format(nls.reviewMessage, { product: vm.name })}
    onConfirm={vm.confirm}
    agreement={
      <TermsField label={nls.accept} link={nls.terms} required={nls.errorForTermsAndCondition} {...field(vm, "accepted")}>
        <ul>
          {Object.values(nls.clauses).map((clause) => (
            <li key={clause}>{clause}</li>
          ))}
        </ul>
      </TermsField>
    }
  >
    <SegmentSummary whole segments={vm.segments} application={vm} onEdit={vm.goToSegment} />
  </Review>
));
