/*
 * Extends the shared liabilities step by settings; unlike for incomes, `describedAs` is null.
 */
import product from "@/components/origination/liabilities-info/liabilities-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(extendedStep(product, { settings: { foreign: false, describedAs: null } }));
