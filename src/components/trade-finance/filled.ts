import { runInAction } from "mobx";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { BillingDraft, OfferedDocument, ShipmentDetails, TradeApplication, TradeDocument, TradeGoods } from "@/records/trade-finance";
import { nls } from "@/resources/nls/trade-finance-common";

export const noAddress = () => ({ line1: "", line2: "", line3: "", country: "" });

export const newGoods = (): TradeGoods => ({ code: "", description: "", noOfUnits: null, pricePerUnit: null });

/** Guarantees aren't about any. */
interface Goods {
  goods?: TradeGoods[];
  shipmentDetails?: Partial<ShipmentDetails>;
}

/** What the entries of an application's lists may lack. */
const entries: Partial<Record<string, object>> = {
  goods: newGoods(),
  billingDrafts: { draftName: "", draweeBankId: "", otherInformation: null },
};

/** Of a product with only one kind of goods, the bank may tell with the shipment alone. */
function goodsOf({ goods = [], shipmentDetails: { goodsCode: code = "", description = "" } = {} }: Goods): TradeGoods[] {
  return goods.length || !(code || description) ? goods : [{ ...newGoods(), code, description }];
}

/**
 * What an application's form fills in, from a record that was saved: the bank leaves out what is empty, and tells more than was sent. `begun` is a
 * new record. Where `restoreEmpty` gives a record back what is missing, this one begins a new record with what was kept: nothing else travels.
 */
export function filled<Form extends TradeApplication & Goods>(begun: Form, saved: Partial<Form>): Form {
  const members = Object.entries(begun).map(([name, empty]) => {
    const kept = saved[name as keyof Form] ?? empty;
    if (Array.isArray(kept)) return [name, kept.map((entry) => ({ ...entries[name], ...entry }))];
    return [name, empty && typeof empty === "object" ? { ...empty, ...kept } : kept];
  });
  const form: Form = Object.fromEntries(members);
  return form.goods ? { ...form, goods: goodsOf(form) } : form;
}

/** The way back: the only kind of goods of a product stands with the shipment, too, and has neither units nor a price. */
export function goodsSent<Shipment extends Pick<ShipmentDetails, "goodsCode" | "description">>(
  { goods, shipmentDetails }: { goods: readonly TradeGoods[]; shipmentDetails: Shipment },
  { multiGoodsSupported }: { multiGoodsSupported?: boolean } = {},
) {
  const [only = newGoods(), ...others] = goods;
  const { code, description } = multiGoodsSupported || others.length ? newGoods() : only;
  const isOnly = multiGoodsSupported === false && !others.length;
  return {
    shipmentDetails: { ...shipmentDetails, goodsCode: code, description },
    goods: goods.filter((one) => one.code).map((one) => (isOnly ? { ...one, noOfUnits: null, pricePerUnit: null } : one)),
  };
}

/** What a letter of credit, or a collection, says of its goods and their papers. */
interface Shipped {
  goods: TradeGoods[];
  document: TradeDocument[];
}

/** What its product says of them. */
interface Offered {
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
}

const isTaken = ({ name }: TradeDocument, { documents = [] }: Offered) => documents.some((offered) => offered.name === name);

/** The goods and documents that a product doesn't take. */
export const lostBy = ({ goods, document }: Shipped, product: Offered): readonly string[] => [
  ...(product.multiGoodsSupported ? [] : goods.slice(1).map(({ code, description }) => description || code)),
  ...document.flatMap((one) => (isTaken(one, product) ? [] : one.name)),
];

export const dropLost = (record: Shipped, product: Offered): void =>
  runInAction(() => {
    if (!product.multiGoodsSupported) record.goods = record.goods.slice(0, 1);
    record.document = record.document.filter((one) => isTaken(one, product));
  });

/** Prices and bills of exchange that stand on other pages were meant in the currency before: they are entered anew, and the user is told so. */
export const forgetPrices = (
  { goods, billingDrafts = [] }: Pick<Shipped, "goods"> & { billingDrafts?: BillingDraft[] },
  currency: string,
): void =>
  runInAction(() => {
    const priced = goods.filter(({ pricePerUnit }) => pricePerUnit != null);
    const drawn = billingDrafts.filter(({ amount }) => amount.amount != null);
    for (const one of priced) one.pricePerUnit = null;
    for (const { amount } of drawn) amount.amount = null;
    if (priced.length || drawn.length) showMessages(null, [format(nls.pricesRemoved, { currency })], "INFO");
  });
