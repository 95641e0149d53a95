/*
 * Edits the bill part of a collection application: amount, due date, shipment places and goods.
 * Every field writes straight into the `collection` record that the other stages share, so nothing
 * has to be copied back when the user leaves the stage. Checks that span several fields are passed
 * in as `rule` functions, which return a message or false. They read the record when they are
 * called, and so use the current entries.
 */
import { compare } from "@/base-models/money";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { goodsTotal, type TradeGoods } from "@/records/trade-finance";
import { nls } from "@/resources/nls/shipment-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { forgetPrices } from "../../trade-finance/filled";
import { GoodsField } from "../../trade-finance/goods-field";
import { swift } from "../../trade-finance/swift";
import type { CollectionApplication } from "../application";
import { nls as collectionTexts } from "../initiate-collection.texts";

const { labels } = nls;
const { shipmentDetails: messages, lcDetails } = errors;

/** True if two places are too long together. They are sent in one field of 65 characters, with a comma between them. */
const isTooLong = (one: string, other: string) => !!one && !!other && one.length + other.length > 64;

type Place = "source" | "loadingPort" | "destination" | "dischargePort";

/** Fields for the amount and the due date of the bill, the shipment and the goods. */
export default childScreen<CollectionApplication>((application) => {
  // `linked` is not taken out here. It is a plain boolean, so a copy would keep the value of this
  // moment, while `differs` needs the one at the time of the check.
  const { collection, known, product } = application;
  const { amount, shipmentDetails: shipment } = collection;
  // Used by both port fields: the loading port shows the message if this is true, and the
  // discharge port holds its own back until it is false. With 30 and 35 characters the sum is 65,
  // so the pair is refused; 30 and 34 make 64, which still leaves room for the comma.
  const isSourceTooLong = () => isTooLong(shipment.source, shipment.loadingPort);
  const place = (member: Place, label: string, message: string, rule?: () => string | false) => (
    <TextField label={label} validator={swift.of("X", message)} maxLength={65} rule={rule} {...field(shipment, member)} />
  );
  /** Only under a letter of credit do the goods have to add up to the bill's amount. */
  const differs = (goods: readonly TradeGoods[]) =>
    application.linked &&
    goods.length > 0 &&
    compare(goodsTotal(goods, amount.currency), amount.amount ?? 0, amount.currency) !== 0 &&
    messages.invalidBillUnderLcGoodsAmount;
  // A bill amount that is still null counts as 0 in `differs`, so priced goods don't match it. A
  // change of currency also goes to `forgetPrices`, together with the whole record.
  return (
    <>
      <FormSection>
        <AmountInput
          label={labels.billAmount}
          required
          tooLow={lcDetails.invalidAmountErrorMessage}
          currency={field(amount, "currency", (currency) => forgetPrices(collection, currency))}
          url="currency"
          rule={(value) => value! >= 1e12 && lcDetails.lcAmountError}
          {...field(amount, "amount")}
        />
        <DateField label={labels.maturityDate} required min={known.today.value ?? undefined} {...field(collection, "maturityDate")} />
      </FormSection>
      <FormSection heading={collectionTexts.heading.shipmentDetails}>
        {place("source", labels.shipmentFrom, messages.invalidShipmentFrom)}
        {place(
          "loadingPort",
          labels.portOfLoading,
          messages.invalidLoadingPort,
          () => isSourceTooLong() && errors.messages.sourceLenValidation,
        )}
        {place("destination", labels.shipmentTo, messages.invalidShipmentTo)}
        {place(
          "dischargePort",
          labels.portOfDischarge,
          messages.invalidDischargePort,
          () => !isSourceTooLong() && isTooLong(shipment.destination, shipment.dischargePort) && errors.messages.destinationLenValidation,
        )}
      </FormSection>
      <FormSection heading={labels.goods}>
        <GoodsField record={collection} several={product.value?.multiGoodsSupported} currency={amount.currency} rule={differs} />
      </FormSection>
    </>
  );
});
