import { TargetLinkagesForm } from "@/components/limits-enquiry/my-target-linkages/form";
import { targetLinkages } from "@/components/limits-enquiry/my-target-linkages/view-model";
import { screen } from "@/framework/screen";

/** In addition to the product's limits, users can narrow those of a single transaction. */
export default screen(targetLinkages({ withEach: true }), (vm) => <TargetLinkagesForm vm={vm} />);
