import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/income-info/income-info.screen";

export default step(extendedStep(beta, { settings: { frequency: "ANNUALLY", shared: false } }));
