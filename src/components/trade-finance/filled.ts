import { onlyGoods, type ShipmentDetails, type TradeApplication, type TradeGoods } from "@/records/trade-finance";

export const noAddress = () => ({ line1: "", line2: "", line3: "", country: "" });

/** Guarantees aren't about any. */
interface Goods {
  goods?: TradeGoods[];
  shipmentDetails?: Partial<ShipmentDetails>;
}

/** What the entries of an application's lists may lack. */
const entries: Partial<Record<string, object>> = {
  goods: { noOfUnits: null, pricePerUnit: null },
  billingDrafts: { draftName: "", draweeBankId: "", otherInformation: null },
};

/**
 * What an application's form fills in, from a record that was saved: the bank leaves out what is empty, and tells more than was sent. `begun` is a
 * new record. Where `complete` gives a record back what is missing, this one begins a new record with what was kept: nothing else travels.
 */
export function filled<Form extends TradeApplication & Goods>(begun: Form, saved: Partial<Form>): Form {
  const members = Object.entries(begun).map(([name, empty]) => {
    const kept = saved[name as keyof Form] ?? empty;
    if (Array.isArray(kept)) return [name, kept.map((entry) => ({ ...entries[name], ...entry }))];
    return [name, empty && typeof empty === "object" ? { ...empty, ...kept } : kept];
  });
  const form: Form = Object.fromEntries(members);
  const { goods, shipmentDetails } = form;
  return shipmentDetails ? { ...form, shipmentDetails: { ...shipmentDetails, ...onlyGoods(goods, shipmentDetails) } } : form;
}

/** The way back: several kinds of goods are sent in their list, the only one of another product stands with the shipment and is put there. */
export function goodsSent<Shipment extends Pick<ShipmentDetails, "goodsCode" | "description">>(
  { goods, shipmentDetails }: { goods: TradeGoods[]; shipmentDetails: Shipment },
  { multiGoodsSupported }: { multiGoodsSupported?: boolean } = {},
  license?: Pick<TradeGoods, "underLicense" | "licenseDetailsDTOs">,
) {
  const { goodsCode: code, description } = shipmentDetails;
  return {
    shipmentDetails: multiGoodsSupported ? { ...shipmentDetails, goodsCode: "", description: "" } : shipmentDetails,
    goods:
      multiGoodsSupported === false
        ? [{ code, description, noOfUnits: null, pricePerUnit: null, ...license }].filter((one) => one.code)
        : goods,
  };
}
