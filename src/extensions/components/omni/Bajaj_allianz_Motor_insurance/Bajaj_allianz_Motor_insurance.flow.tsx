import { observer } from "mobx-react-lite";
import { useState } from "react";
import { getDate } from "@/framework/base-models/dates";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { dependent } from "@/framework/elements/api/fields/dependent";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";
import { codeOf, getVehicleMakes, getVehicleModel, getVehicleSubType, textOf } from "./vehicles";

const { motor: texts } = nls;

const start = () => ({ make: "", model: "", subType: "", registrationNo: "", purchaseDate: "", fromDate: "" });
type Vehicle = ReturnType<typeof start> & { card: string };

/** Make, model and variant: each list depends on the choices before it. */
const Variant = observer(({ vehicle }: { vehicle: Vehicle }) => {
  const [choices] = useState(() =>
    dependent(vehicle, {
      make: ({ card }) => getVehicleMakes({ vehicleTypeCode: card }),
      model: ({ card, make }) => getVehicleModel({ vehicleTypeCode: card, vehicleMakeCode: codeOf(make) }),
      subType: ({ card, make, model }) =>
        getVehicleSubType({ vehicleTypeCode: card, vehicleMakeCode: codeOf(make), vehicleModelCode: codeOf(model) }),
    }),
  );
  return (
    <>
      <SelectField label={texts.make} required {...choices.field("make")} />
      <SelectField label={texts.model} required {...choices.field("model")} />
      <SelectField label={texts.subType} required {...choices.field("subType")} />
    </>
  );
});

export default insurance({
  resource: "bajajMotorInsurance",
  texts,
  start,
  fields: (vehicle) => (
    <FormSection>
      <Variant key={vehicle.card} vehicle={vehicle} />
      <TextField
        label={texts.registration}
        required
        maxLength={10}
        rule={(number) => !/^[A-Z]{2}\d{1,2}[A-Z]{1,3}\d{4}$/i.test(number) && texts.registrationRule}
        {...field(vehicle, "registrationNo")}
      />
      <DateField label={texts.bought} required max={getDate()} {...field(vehicle, "purchaseDate")} />
      <DateField label={texts.begins} required min={getDate()} {...field(vehicle, "fromDate")} />
    </FormSection>
  ),
  proposal: ({ card, make, model, subType, registrationNo, purchaseDate, fromDate }, { fullName }) => ({
    fullName,
    vehicleTypeCode: card,
    vehicleMakeCode: codeOf(make),
    vehicleModelCode: codeOf(model),
    vehicleSubTypeCode: codeOf(subType),
    registrationNo: registrationNo.toUpperCase(),
    purchaseDate,
    fromDate,
  }),
  rows: ({ make, model, subType, registrationNo, purchaseDate }) => [
    { label: texts.make, value: textOf(make) },
    { label: texts.model, value: textOf(model) },
    { label: texts.subType, value: textOf(subType) },
    { label: texts.registration, value: registrationNo.toUpperCase() },
    { label: texts.bought, value: purchaseDate },
  ],
});
