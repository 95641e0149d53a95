/*
 * Opens the limits page with no tab selected at first, unless there's only one.
 */
import { screen } from "@/framework/screen";
import { MyLimitsPage } from "./page";
import { myLimits } from "./view-model";

/**
 * Six codes, such as PC_F_DOM_NEFT and PC_F_DOM_NEFT_ADHOC.
 */
const networks = new Set(["IMPS", "NEFT", "RTGS"].flatMap((network) => [`PC_F_DOM_${network}`, `PC_F_DOM_${network}_ADHOC`]));

export default screen(myLimits({ showsChannelGroup: (code) => networks.has(code), opensFirst: false }), (vm) => <MyLimitsPage vm={vm} />);
