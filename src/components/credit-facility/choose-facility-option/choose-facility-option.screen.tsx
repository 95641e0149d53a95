import { nls } from "@/resources/nls/menu";
import { facilityChoice } from "../facility-choice";

/** Selects the facility to change. */
export default facilityChoice(nls.menu.groups["choose-facility-option"]);
