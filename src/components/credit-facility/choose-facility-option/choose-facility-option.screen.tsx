import { nls } from "@/resources/nls/menu";
import { facilityChoice } from "../facility-choice";

/** Which facility is to change. */
export default facilityChoice(nls.menu.groups["choose-facility-option"]);
