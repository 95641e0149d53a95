import { nls } from "@/resources/nls/menu";
import { facilityChoice } from "../facility-choice";

/** Selects the facility below which another one should be added. */
export default facilityChoice(nls.menu.groups["choose-sub-facility-option"]);
