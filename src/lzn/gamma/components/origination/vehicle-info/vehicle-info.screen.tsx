import { extendedStep, step } from "@/components/origination/step";
import { estimateOf } from "@/components/origination/vehicle-info/vehicle";
import beta from "@/lzn/beta/components/origination/vehicle-info/vehicle-info.screen";

const rules = extendedStep(beta, { settings: { asks: ["type", "value"], limited: true } });

/** The vehicle's value is the one that was asked for with the loan: another one there is another one here. */
export default step({
  ...rules,
  settled: [{ name: "price", by: ({ application }) => [application.revised, application.requirements?.purchasePrice] }],
  async read(about) {
    const held = await rules.read!(about);
    return held && { ...held, price: estimateOf(about) ?? held.price };
  },
  complete: (vehicle, about) =>
    rules.complete!(vehicle, about) && about.application.requirements!.vehicleDetails.purchasePrice?.amount === vehicle.price,
});
