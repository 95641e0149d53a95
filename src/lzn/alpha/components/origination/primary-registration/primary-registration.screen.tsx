import product from "@/components/origination/primary-registration/primary-registration.screen";
import { extendedStep, step } from "@/components/origination/step";

const { asks } = product.rules.settings!;

/** Whoever applies is taken for a permanent resident, and else says where he lives. */
export default step(extendedStep(product, { settings: { asks: [...asks, "residentCountry"], resident: true } }));
