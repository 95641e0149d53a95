import { TargetLinkagesForm } from "@/components/limits-enquiry/my-target-linkages/form";
import { targetLinkages } from "@/components/limits-enquiry/my-target-linkages/view-model";
import { screen } from "@/framework/screen";

/** The limits of a single transaction can be narrowed, too. */
export default screen(targetLinkages({ withEach: true }), (vm) => <TargetLinkagesForm vm={vm} />);
