/*
 * Shows the shared limits page, with both of its view model's options switched on here.
 */
import { MyLimitsPage } from "@/components/limits-enquiry/my-limits/page";
import { myLimits } from "@/components/limits-enquiry/my-limits/view-model";
import { screen } from "@/framework/screen";

export default screen(myLimits({ showsChannelGroup: () => true, opensFirst: true }), (vm) => <MyLimitsPage vm={vm} />);
