import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";
import { zipRule } from "@/lzn/beta/zip-code";

export default step(
  extendedStep(product, { settings: { country: "US", state: true, zipRule, emailTwice: true, onlineAccess: true, keepsPrevious: true } }),
);
