import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/contact-info/contact-info.screen";
import { american } from "../contact-info/settings";

export default step(extendedStep(beta, { settings: { ...american, Since: null, housingCost: false, phoneTypes: ["HMO", "HPH"] } }));
