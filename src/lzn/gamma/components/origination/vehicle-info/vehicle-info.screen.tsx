import { extendedStep, step } from "@/components/origination/step";
import alpha from "@/lzn/alpha/components/origination/vehicle-info/vehicle-info.screen";

/** Its value was asked for with the loan, and is the same until something else is entered. */
export default step({
  ...extendedStep(alpha, {
    settings: { asks: ["type", "value"] },
    start: ({ application }) => ({ price: application.requirements?.purchasePrice?.amount ?? null }),
  }),
  basis: ({ application }) => [application.revised, application.requirements?.purchasePrice],
});
