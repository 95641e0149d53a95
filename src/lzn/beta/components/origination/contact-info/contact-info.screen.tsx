/*
 * Extends the shared contact step with US settings and passes its save through keepHome.
 */
import { keepHome } from "@/components/origination/card-addon/holder";
import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";

const rules = extendedStep(product, {
  settings: { country: "US", state: true, landlord: "zipCode", emailTwice: true, onlineAccess: true, keepsPrevious: true },
});

/**
 * This save follows the spread so that it replaces the one in rules, which keepHome receives as a
 * callback.
 */
export default step({ ...rules, save: (contact, about) => keepHome(about, () => rules.save!(contact, about)) });
