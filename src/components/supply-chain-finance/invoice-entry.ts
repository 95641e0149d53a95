import { observable } from "mobx";
import { sumOf } from "@/base-models/money";
import type { Commodity, NewInvoice } from "@/records/supply-chain";
import { reckonInvoice } from "./reckoning";

/** An invoice as it is entered: with an amount, or with commodities that make one. */
export interface EnteredInvoice
  extends Pick<
    NewInvoice,
    | "invoiceNumber"
    | "invoiceDate"
    | "invoiceDueDate"
    | "buyerId"
    | "buyerName"
    | "currency"
    | "programCode"
    | "poNumber"
    | "purchaseOrderDate"
    | "paymentTerms"
    | "shipmentDate"
    | "discountPercentage"
    | "taxPercentage"
  > {
  programName: string;
  isCommodityAdded: "Y" | "N";
  invoiceAmount: number | null;
  commodityList: Commodity[];
}

export const blankInvoice = (): EnteredInvoice => ({
  invoiceNumber: "",
  invoiceDate: "",
  invoiceDueDate: "",
  buyerId: "",
  buyerName: "",
  currency: "",
  programCode: "",
  poNumber: "",
  purchaseOrderDate: "",
  paymentTerms: "",
  shipmentDate: "",
  discountPercentage: null,
  taxPercentage: null,
  programName: "",
  isCommodityAdded: "N",
  invoiceAmount: null,
  commodityList: [],
});

export function enteredOf(invoice: NewInvoice & { programName?: string }): EnteredInvoice {
  const blank = blankInvoice();
  const same = Object.fromEntries(
    Object.entries(blank).map(([name, nothing]) => [name, (invoice as unknown as Record<string, unknown>)[name] ?? nothing]),
  ) as unknown as EnteredInvoice;
  const commodityList = (invoice.invoiceCommodityGridList ?? []).map((one) => ({ ...one }));
  return {
    ...same,
    commodityList,
    isCommodityAdded: commodityList.length ? "Y" : "N",
    invoiceAmount: commodityList.length ? null : invoice.amount,
  };
}

export const invoiceEntryOf = (invoice: EnteredInvoice): EnteredInvoice => observable(invoice, {}, { deep: false });

export const costOf = ({ quantity, costPerUnit }: Commodity, currency: string): number =>
  sumOf([(quantity ?? 0) * (costPerUnit ?? 0)], currency);

/** The amount before discount and tax. What was entered in the other way doesn't count. */
export const baseOf = ({ isCommodityAdded, invoiceAmount, commodityList, currency }: EnteredInvoice): number | null =>
  isCommodityAdded === "N"
    ? invoiceAmount
    : sumOf(
        commodityList.map((one) => costOf(one, currency)),
        currency,
      );

/** The invoice's record, as the bank takes it. */
export function payloadOf(entered: EnteredInvoice): NewInvoice {
  const { isCommodityAdded, invoiceAmount: _, commodityList, programName: __, ...invoice } = entered;
  const whole = {
    ...invoice,
    discountPercentage: invoice.discountPercentage ?? 0,
    taxPercentage: invoice.taxPercentage ?? 0,
    amount: baseOf(entered),
  };
  return {
    ...whole,
    ...reckonInvoice(whole),
    invoiceCommodityGridList:
      isCommodityAdded === "Y"
        ? commodityList.map(({ commodityName, commodityDesc, quantity, costPerUnit, ...one }) => ({
            commodityCode: null,
            taxAmount: null,
            netCost: null,
            ...one,
            commodityName,
            commodityDesc,
            quantity,
            costPerUnit,
            totalCost: costOf({ commodityName, commodityDesc, quantity, costPerUnit, totalCost: null }, invoice.currency),
            invoiceNumber: invoice.invoiceNumber,
          }))
        : [],
  };
}

/** What is wrong with a discount: it goes from 0 to 100 per cent, with two decimals at most. */
export function discountFault(value: number | string | null): "none" | "error" | "invalid" {
  if (value === null || value === "") return "none";
  if (!(Number(value) >= 0)) return "error";
  const [whole = "", decimals = ""] = String(value).split(".");
  const isInvalid = whole.length > 3 || decimals.length > 2 || Number(value) > 100;
  return isInvalid ? "invalid" : "none";
}
