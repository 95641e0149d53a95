/*
 * Provides the form fields for the route, dates and goods of a letter of credit. They are bound to
 * the members of the application's `lc`, and both components are observers, so limits and rules
 * follow the values as they change. Some rules join several values: the shipment period depends on
 * the latest date, and the total of the goods on the amount. `Route` also serves amendments, which
 * pass the agreed shipment in `amended`.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { compare } from "@/base-models/money";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { goodsTotal, type ShipmentDetails, type TradeGoods } from "@/records/trade-finance";
import { nls } from "@/resources/nls/shipment-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { GoodsField } from "../../trade-finance/goods-field";
import { swift } from "../../trade-finance/swift";
import type { LetterApplication } from "../application";
import { allowance } from "../rows";

const { labels } = nls;
const { shipmentDetails: messages } = errors;

/** The maximum number of kinds of goods in a letter of credit. */
const most = 5;

interface Props {
  application: LetterApplication;
}

/** Labels for the fields of an amendment, which contain new values. */
const amendedLabels: Partial<typeof labels> = {
  shipmentFrom: labels.newShipmentFrom,
  portOfLoading: labels.newPortOfLoading,
  shipmentTo: labels.newShipmentTo,
  portOfDischarge: labels.newPortOfDischarge,
  latestShipmentDate: labels.newShipmentDate,
  shipmentPeriod: labels.newShipmentPeriod,
};

/** Fields for the places and dates of the shipment. An amendment may keep a latest shipment date that has passed. */
export const Route = observer(({ application: { lc, known }, amended }: Props & { amended?: ShipmentDetails }) => {
  const { shipmentDetails: shipment } = lc;
  // `getDate` stands in as long as no value for today is known.
  const first = known.today.value ?? getDate("ISO_DATE");
  // Reduced to its day so that it can be compared with `first` as text. If today is the 10th and
  // the agreed date was the 1st of the same month, the minimum becomes the 1st and the agreed date
  // can stay. If it is the 20th, the minimum remains the 10th.
  const agreed = amended?.latestShipmentDate && dayOf(amended.latestShipmentDate);
  // Only the six labels in `amendedLabels` are replaced. The others are the same in an amendment.
  const names = amended ? { ...labels, ...amendedLabels } : labels;
  // This is called as a function and not used as a component. A component defined during rendering
  // would be a new type each time, so React would replace the inputs and they would lose their
  // focus.
  const place = (member: "source" | "loadingPort" | "destination" | "dischargePort", label: string, message: string) => (
    <TextField label={label} validator={swift.of("X", message)} maxLength={65} {...field(shipment, member)} />
  );
  // The latest date can't be later than the expiry date, and an empty expiry date sets no maximum.
  // The rule of the shipment period gives an error while a latest date is set, so only one of the
  // two is meant to be filled in.
  return (
    <FormSection>
      {place("source", names.shipmentFrom, messages.invalidShipmentFrom)}
      {place("loadingPort", names.portOfLoading, messages.invalidLoadingPort)}
      {place("destination", names.shipmentTo, messages.invalidShipmentTo)}
      {place("dischargePort", names.portOfDischarge, messages.invalidDischargePort)}
      <DateField
        label={names.latestShipmentDate}
        min={agreed && agreed < first ? agreed : first}
        max={lc.expiryDate || undefined}
        {...field(shipment, "latestShipmentDate")}
      />
      <TextField
        label={names.shipmentPeriod}
        validator={swift.of("X", messages.invalidShipmentPeriod)}
        maxLength={65}
        rule={() => !!shipment.latestShipmentDate && errors.initiateLC.invalidDataEntered}
        {...field(shipment, "shipmentPeriod")}
      />
      <RadioField label={labels.partialShipment} options={allowance} required={false} {...field(shipment, "partial")} />
      <RadioField label={labels.transShipment} options={allowance} required={false} {...field(shipment, "transShipment")} />
    </FormSection>
  );
});

/**
 * Fields for the goods. If they have prices, their total has to be the amount of the credit. `licensed` is true in markets that require
 * import licenses.
 */
export const ShippedGoods = observer(({ application, licensed = false }: Props & { licensed?: boolean }) => {
  const { lc, product } = application;
  const { amount, currency } = lc.amount;
  // Runs after rendering, because it calls into the application, and again if either dependency
  // changes. The arrow function passes on the result of `askForLicenses`, which React takes as the
  // cleanup, so that has to be a function or undefined.
  useEffect(() => application.askForLicenses(licensed), [application, licensed]);
  // A total of 0 means that no prices were given, and passes. With an amount of 100, goods that
  // add up to 90 give the message, and goods that add up to 100 give false. A missing amount
  // counts as 0, so any positive total is then refused.
  const differs = (goods: readonly TradeGoods[]) => {
    const total = goodsTotal(goods, currency);
    return total > 0 && compare(total, amount ?? 0, currency) !== 0 && messages.invalidGoodsAmount;
  };
  // A set keeps each code once, so it's smaller than the list if one repeats: A, B, A leaves 2
  // codes for 3 goods. Two goods that both lack a code count as repeated too.
  const isTwice = (goods: readonly TradeGoods[]) => new Set(goods.map(({ code }) => code)).size < goods.length && labels.duplicateError;
  // Repeated goods are reported first, and the total is checked only if there are none. The help
  // text appears as soon as the list has five goods, before anyone tries to add a sixth.
  return (
    <FormSection heading={labels.goods}>
      <GoodsField
        record={lc}
        several={product.value?.multiGoodsSupported}
        currency={currency}
        most={most}
        distinct
        licensed={licensed}
        help={lc.goods.length >= most && labels.maxGoodLimit}
        rule={(goods) => isTwice(goods) || differs(goods)}
      />
    </FormSection>
  );
});
