import { runInAction } from "mobx";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { BillingDraft, OfferedDocument, ShipmentDetails, TradeApplication, TradeDocument, TradeGoods } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";

export const noAddress = () => ({ line1: "", line2: "", line3: "", country: "" });

export const newGoods = (): TradeGoods => ({ code: "", description: "", noOfUnits: null, pricePerUnit: null });

/** Guarantees have no goods. */
interface Goods {
  goods?: TradeGoods[];
  shipmentDetails?: Partial<ShipmentDetails>;
}

/** Empty values for members that may be missing in an application's lists, by the name of the list. */
const entries: Partial<Record<string, object>> = {
  goods: newGoods(),
  billingDrafts: { draftName: "", draweeBankId: "", otherInformation: null },
};

/** Returns the goods. If the product only supports one kind of goods, the bank may return that one only with the shipment. */
function goodsOf({ goods = [], shipmentDetails: { goodsCode: code = "", description = "" } = {} }: Goods): TradeGoods[] {
  return goods.length || !(code || description) ? goods : [{ ...newGoods(), code, description }];
}

/**
 * Fills in a form from a saved record. `begun` is the empty form. The result has only its members: those that the bank has omitted are
 * empty, and those that it has added are left out. `restoreEmpty`, in contrast, completes the bank's record and keeps all its members.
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

/**
 * Prepares goods and shipment for the request. If the product supports only one kind of goods, it's also sent with the shipment, and has
 * neither units nor a price.
 */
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

/** The goods of a letter of credit or a collection, and the documents that are required for them. */
interface Shipped {
  goods: TradeGoods[];
  document: TradeDocument[];
}

/** The goods and documents that the product supports. */
interface Offered {
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
}

const isTaken = ({ name }: TradeDocument, { documents = [] }: Offered) => documents.some((offered) => offered.name === name);

/** Returns the names of the goods and documents that a product doesn't support. */
export const lostBy = ({ goods, document }: Shipped, product: Offered): readonly string[] => [
  ...(product.multiGoodsSupported ? [] : goods.slice(1).map(({ code, description }) => description || code)),
  ...document.flatMap((one) => (isTaken(one, product) ? [] : one.name)),
];

export const dropLost = (record: Shipped, product: Offered): void =>
  runInAction(() => {
    if (!product.multiGoodsSupported) record.goods = record.goods.slice(0, 1);
    record.document = record.document.filter((one) => isTaken(one, product));
  });

/**
 * Clears the prices of goods and the amounts of drafts after a change of currency. As they may be on other pages, the user is told to enter
 * them again.
 */
export const forgetPrices = (
  { goods, billingDrafts = [] }: Pick<Shipped, "goods"> & { billingDrafts?: BillingDraft[] },
  currency: string,
): void =>
  runInAction(() => {
    const priced = goods.filter(({ pricePerUnit }) => pricePerUnit != null);
    const drawn = billingDrafts.filter(({ amount }) => amount.amount != null);
    for (const one of priced) one.pricePerUnit = null;
    for (const { amount } of drawn) amount.amount = null;
    if (priced.length || drawn.length) showMessages(null, [format(common.pricesRemoved, { currency })], "INFO");
  });
