import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(
  extendedStep(product, { settings: { country: "US", state: true, mailing: false, housingCost: false, onlineAccess: true } }),
);
