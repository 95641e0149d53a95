import { nls } from "@/resources/nls/menu";
import { facilityChoice } from "../facility-choice";

/** Below which facility another one is to stand. */
export default facilityChoice(nls.menu.groups["choose-sub-facility-option"]);
