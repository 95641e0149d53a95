import { flow } from "@/framework/elements/api/forms/flow";
import { openRd } from "./model";
import { recurringRules } from "./rules";

export default flow(recurringRules(openRd));
