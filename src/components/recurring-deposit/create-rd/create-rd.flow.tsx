/*
 * The flow that opens a recurring deposit through the standard address, without hints about the
 * tenure.
 */
import { flow } from "@/framework/elements/api/forms/flow";
import { opening } from "./model";
import { recurringRules } from "./rules";

export default flow(recurringRules(opening));
