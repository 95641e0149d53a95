import { observer } from "mobx-react-lite";
import { useState } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { fetchModels, fetchTypes, priceOf } from "./model";
import { nls } from "./texts";
import { type AskingVehicle, estimateOf, hasOtherModel, isOthers, priceRule, usualType, type Vehicle } from "./vehicle";

/** Fields for the type, make and model, each of which depends on the previous one, and for the price. */
export const VehicleFields = observer(({ vehicle, about }: { vehicle: Vehicle; about: AskingVehicle }) => {
  const { settings, application } = about;
  const [choices] = useState(() =>
    dependentOptions(
      vehicle,
      {
        ...(settings.asks.includes("type") && { vehicleSubType: () => fetchTypes(about) }),
        vehicleMakeType: () => enumeration("vehicleMake"),
        async vehicleModel(wanted: Vehicle) {
          if (hasOtherModel({ ...wanted, vehicleModel: "" })) return [];
          const models = await fetchModels(about, wanted);
          return models.map((model) => {
            const { vehicleModel: name } = model;
            return { value: name, label: isOthers(name) ? nls.others : name, model };
          });
        },
      },
      {
        // If the bank has no list of types, the usual type is set, as the makes depend on it.
        vehicleSubType(types) {
          if (!types.length) vehicle.vehicleSubType ||= usualType;
        },
      },
    ),
  );
  /** The vehicle as it was when these fields appeared, e.g. after a lookup. A used vehicle is worth less than the price of its model. */
  const [told] = useState(() => ({ ...vehicle }));
  const make = choices.field("vehicleMakeType");
  const model = choices.field("vehicleModel");
  const price = (name: string) => {
    vehicle.otherModel = "";
    // If a model isn't in the list, only the applicant knows its price, so the entered price stays.
    const stays = settings.asks.includes("value") && hasOtherModel({ ...vehicle, vehicleModel: name });
    const isTold = name === told.vehicleModel && vehicle.vehicleMakeType === told.vehicleMakeType && !isOthers(name);
    if (!stays) vehicle.price = (isTold ? told.price : null) ?? priceOf(choices.chosen("vehicleModel")?.model) ?? estimateOf(about);
  };
  const onlyTyped = hasOtherModel({ ...vehicle, vehicleModel: "" });
  return (
    <>
      {settings.asks.includes("type") && (
        <SelectField label={nls.vehicleType} required hideIfEmpty {...choices.field("vehicleSubType" as never)} />
      )}
      <SelectField
        label={nls.vehiclemake}
        required={nls.messages.vehicleMake}
        hideIfEmpty
        {...make}
        onChange={(code) => {
          make.onChange(code);
          price("");
        }}
      />
      {!onlyTyped && (
        <SelectField
          label={nls.vehicleModel}
          required={nls.messages.vehicleModel}
          hideIfEmpty
          {...model}
          onChange={(name) => {
            model.onChange(name);
            price(name);
          }}
        />
      )}
      {hasOtherModel(vehicle) && (
        <TextField
          label={onlyTyped ? nls.vehicleModel : nls.otherModel}
          maxLength={40}
          required={nls.messages.vehicleModelOther}
          {...field(vehicle, "otherModel")}
        />
      )}
      {settings.asks.includes("value") ? (
        <AmountInput
          label={nls.estValue}
          currency={application.currency}
          required
          rule={(price) => priceRule(price!, about)}
          {...field(vehicle, "price")}
        />
      ) : (
        vehicle.price != null && <ReadOnly label={nls.bankEstimate} value={{ amount: vehicle.price, currency: application.currency }} />
      )}
    </>
  );
});
