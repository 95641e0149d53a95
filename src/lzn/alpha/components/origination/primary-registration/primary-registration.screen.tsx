import product from "@/components/origination/primary-registration/primary-registration.screen";
import { extendedStep, step } from "@/components/origination/step";

const { asks } = product.rules.settings!;

/** Applicants count as permanent residents by default. Otherwise, they have to enter their country of residence. */
export default step(extendedStep(product, { settings: { asks: [...asks, "residentCountry"], resident: true } }));
