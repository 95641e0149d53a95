import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";
import { nls } from "@/resources/nls/address";

const zipRule = (code: string, country: string) => country === "US" && !/^\d{5}(-?\d{4})?$/.test(code) && nls.messages.zipcode;

export default step(
  extendedStep(product, { settings: { country: "US", state: true, zipRule, emailTwice: true, onlineAccess: true, keepsPrevious: true } }),
);
