/*
 * Edits the goods of a record, either as a list with units and prices or as a single kind without
 * them. `GoodsField` chooses between the two, and a record with more than one entry gets the list
 * even if the product supports only one. Both share the fields for kind and description, and read
 * the bank's kinds of goods through `fetchGoodsTypes`. The single kind is edited in an object that
 * enters the record's list only while it has a code or a description.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { labelsFrom, type Option, toSelectOption } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchGoodsTypes } from "@/records/trade-applications";
import type { TradeGoods } from "@/records/trade-finance";
import { nls as form } from "@/resources/nls/form";
import { nls } from "@/resources/nls/shipment-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { newGoods } from "./filled";
import { LicenseFields } from "./license-fields";
import { swift } from "./swift";

const { labels } = nls;

interface TypeProps {
  /** An observable record. */
  goods: TradeGoods;
  /** The options from `fetchGoodsTypes`. */
  types: Reading<readonly Option[]>;
  /**
   * Without it, a kind must still be chosen as soon as there is a description.
   */
  required?: boolean;
  /**
   * Called after either the kind or the description has changed.
   */
  onChange?: () => void;
}

/** Fields for the kind of goods and its description. The bank's description is filled in, and can be edited. */
const GoodsType = observer(({ goods, types, required, onChange }: TypeProps) => (
  <>
    <SelectField
      label={labels.goods}
      required={required || !!goods.description}
      options={types}
      storedLabel={() => goods.description}
      {...field(goods, "code", (chosen, before) => {
        // Only a different choice replaces the description; choosing the same kind again keeps the
        // user's edits. If the bank's text isn't found, for example because the options aren't
        // loaded, the description is emptied, so that it can't belong to the former kind.
        if (chosen !== before) goods.description = textOf(chosen, types.value) ?? "";
        // Has to come after the description is set, because the caller's `keep` looks at both
        // members.
        onChange?.();
      })}
    />
    <TextArea
      label={labels.descriptionOfGoods}
      validator={swift.of("Z", errors.shipmentDetails.invalidDescription)}
      maxLength={2000}
      rows={2}
      {...field(goods, "description", onChange)}
    />
  </>
));

/** Returns the bank's description of a kind of goods. */
const textOf = (code: string, options: readonly Option[] | undefined) =>
  options?.map(toSelectOption).find(({ value }) => value === code)?.label;

/**
 * The list may be replaced as a whole, so components get the record that holds it and not the
 * list.
 */
interface Listed {
  /** An observable record. */
  record: { goods: TradeGoods[] };
}

/** Fields for the goods of a product that supports only one kind. */
const OnlyGoods = observer(({ record, licensed }: Listed & Pick<Props, "licensed">) => {
  const types = useReading(fetchGoodsTypes);
  // Edits the record's first entry or, if there is none, a new one that isn't in the record yet.
  // The state holds on to this object, so the fields stay bound to it while it enters and leaves
  // the list.
  const [goods] = useState(() => record.goods[0] ?? observable(newGoods()));
  const keep = () => {
    const isEntered = !!(goods.code || goods.description);
    // The list changes only when the goods become entered or empty. The first character typed puts
    // them in, further ones change nothing here, and clearing both fields takes them out.
    // `includes` compares by identity, which works because MobX stores an object that is already
    // observable without copying it.
    if (isEntered !== record.goods.includes(goods)) record.goods = isEntered ? [goods] : [];
  };
  return (
    <>
      <GoodsType goods={goods} types={types} onChange={keep} />
      {licensed && <LicenseFields goods={goods} />}
    </>
  );
});

interface Props extends Omit<FieldProps<TradeGoods[]>, "label" | "record" | "value" | "onChange">, Listed {
  currency: string;
  /**
   * The maximum number of rows. Like `distinct`, it matters only for the list.
   */
  most?: number;
  /** True if no kind of goods may be entered twice. */
  distinct?: boolean;
  /** True if the market requires import licenses. */
  licensed?: boolean;
}

/** A list of several kinds of goods, with their units and prices. */
const GoodsList = observer(({ record, currency, most, distinct, licensed, rule, ...props }: Props) => {
  const types = useReading(fetchGoodsTypes);
  // A row without a code is reported before the caller's own rule is asked. The summary leaves out
  // a description that equals the bank's text, so only edited ones are shown, or all of them until
  // the options are loaded. Units must stay below 1e9 and prices below 1e12. An empty price
  // passes, as null compares like 0.
  return (
    <RowsField<TradeGoods>
      {...props}
      {...field(record, "goods")}
      rule={(goods) => (goods.some(({ code }) => !code) ? form.missingChoice : rule?.(goods))}
      label={labels.goods}
      hideLabel
      add={labels.addGoods}
      max={most}
      unique={distinct ? ({ code }) => code : undefined}
      duplicate={labels.duplicateError}
      newRow={newGoods}
      summary={({ code, description, noOfUnits, pricePerUnit, underLicense, licenseDetailsDTOs }) => (
        <Rows
          rows={[
            { label: labels.goods, value: code, options: labelsFrom(types) },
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
          <GoodsType goods={goods} types={types} required />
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

/**
 * Fields for the goods, depending on the product: a list, or only one kind. If the record contains several kinds, the list is always shown.
 */
export const GoodsField = observer(({ several, ...props }: Props & { several: boolean | undefined }) =>
  several || props.record.goods.length > 1 ? <GoodsList {...props} /> : <OnlyGoods record={props.record} licensed={props.licensed} />,
);
