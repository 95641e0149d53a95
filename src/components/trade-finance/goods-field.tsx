import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { type Option, toSelectOption, wordsIn } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { type Binding, field } from "@/framework/elements/api/fields/field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchGoodsTypes } from "@/records/trade-applications";
import type { TradeGoods } from "@/records/trade-finance";
import { nls } from "@/resources/nls/shipment-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { LicenseFields } from "./license-fields";
import { swift } from "./swift";

const { labels } = nls;

interface TypeProps {
  code: Binding<string>;
  description: Binding<string>;
  /** What `fetchGoodsTypes` reads. */
  types: Reading<readonly Option[]>;
  required?: boolean;
}

/** The kind of goods and what they are. The bank's description can be edited. */
export const GoodsType = observer(({ code, description, types, required }: TypeProps) => (
  <>
    <SelectField
      label={labels.goods}
      required={required}
      options={types}
      {...code}
      onChange={(chosen) => {
        if (chosen === code.value()) return;
        code.onChange(chosen);
        description.onChange(textOf(chosen, types.value) ?? "");
      }}
    />
    <TextArea
      label={labels.descriptionOfGoods}
      validator={swift.of("Z", errors.shipmentDetails.invalidDescription)}
      maxLength={2000}
      rows={2}
      {...description}
    />
  </>
));

/** What the bank calls a kind of goods. */
const textOf = (code: string, options: readonly Option[] | undefined) =>
  options?.map(toSelectOption).find(({ value }) => value === code)?.label;

interface Props extends Omit<FieldProps<TradeGoods[]>, "label"> {
  currency: string;
  most?: number;
  /** No kind of goods may come twice. */
  distinct?: boolean;
  /** The market asks for import licenses. */
  licensed?: boolean;
}

/** Several kinds of goods with their units and prices. */
export const GoodsField = observer(({ currency, most, distinct, licensed, ...props }: Props) => {
  const types = useReading(fetchGoodsTypes);
  return (
    <RowsField<TradeGoods>
      {...props}
      label={labels.goods}
      headed
      add={labels.addGoods}
      most={most}
      unique={distinct ? ({ code }) => code : undefined}
      duplicate={labels.duplicateError}
      create={() => ({
        code: "",
        description: "",
        noOfUnits: null,
        pricePerUnit: null,
      })}
      summary={({ code, description, noOfUnits, pricePerUnit, underLicense, licenseDetailsDTOs }) => (
        <Rows
          rows={[
            { label: labels.goods, value: code, options: wordsIn(types) },
            { label: labels.descriptionOfGoods, value: description !== textOf(code, types.value) && description },
            { label: labels.units, value: noOfUnits },
            { label: labels.pricePerUnit, value: pricePerUnit != null && { amount: pricePerUnit, currency } },
            { label: labels.licenseDetail, value: underLicense && licenseDetailsDTOs?.map(({ licenseNumber }) => licenseNumber) },
          ]}
        />
      )}
    >
      {(goods) => (
        <FormSection>
          <GoodsType code={field(goods, "code")} description={field(goods, "description")} types={types} required />
          <NumberField
            label={labels.units}
            min={0}
            precision={3}
            rule={(units) => (units ?? 0) >= 1e9 && errors.shipmentDetails.invalidUnits}
            {...field(goods, "noOfUnits")}
          />
          <AmountInput
            label={labels.pricePerUnit}
            min={0}
            currency={currency}
            rule={(price) => price! >= 1e12 && errors.lcDetails.lcAmountError}
            {...field(goods, "pricePerUnit")}
          />
          {licensed && <LicenseFields goods={goods} />}
        </FormSection>
      )}
    </RowsField>
  );
});
