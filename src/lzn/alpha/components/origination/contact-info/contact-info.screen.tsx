import { keepHome } from "@/components/origination/card-addon/holder";
import product from "@/components/origination/contact-info/contact-info.screen";
import { extendedStep, step } from "@/components/origination/step";

/** The dialling code is initially +1, until the address determines it. */
const rules = extendedStep(product, { settings: { country: "US", state: true, mailing: false, housingCost: null, onlineAccess: true } });

export default step({ ...rules, save: (contact, about) => keepHome(about, () => rules.save!(contact, about)) });
