import type { Application } from "@/components/origination/application";
import { extendedStep, step } from "@/components/origination/step";
import alpha from "@/lzn/alpha/components/origination/vehicle-info/vehicle-info.screen";

/** Its value was asked for with the loan, and is the same until something else is entered, here or there. */
const statedPrice = ({ requirements }: Application): number | null => requirements?.purchasePrice?.amount ?? null;

const rules = extendedStep(alpha, {
  settings: { asks: ["type", "value"] },
  start: ({ application }) => ({ price: statedPrice(application) }),
  read: async ({ application }) => (statedPrice(application) === null ? {} : { price: statedPrice(application) }),
});

export default step({
  ...rules,
  basis: ({ application }) => [application.revised, statedPrice(application)],
  complete: (vehicle, about) =>
    rules.complete!(vehicle, about) && about.application.requirements!.vehicleDetails.purchasePrice?.amount === vehicle.price,
});
