/*
 * Builds on beta's contact step and adds American settings, another field for the tenure, and the
 * housing cost.
 */
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/contact-info/contact-info.screen";
import { TenureSince } from "../tenure-since/tenure-since";
import { housingCost } from "./housing-cost";
import { american } from "./settings";

export default step(extendedStep(beta, { settings: { ...american, Since: TenureSince, housingCost } }));
