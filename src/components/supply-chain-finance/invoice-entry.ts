import { observable } from "mobx";
import { sumOf } from "@/base-models/money";
import type { Commodity, NewInvoice } from "@/records/supply-chain";
import { reckonInvoice } from "./reckoning";

/** An invoice as entered in the form: either with an amount or with commodities that are added up. */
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

/**
 * Returns the amount before discount and tax: the entered one, or the sum of the commodities. Which one counts is the user's choice, even
 * if both are filled in.
 */
export const baseOf = ({ isCommodityAdded, invoiceAmount, commodityList, currency }: EnteredInvoice): number | null =>
  isCommodityAdded === "N"
    ? invoiceAmount
    : sumOf(
        commodityList.map((one) => costOf(one, currency)),
        currency,
      );

/** Converts the entries to the record that is sent to the bank. */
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

/**
 * Checks a discount, which can be 0 to 100 per cent with up to two decimals. Returns `error` if it's negative or not a number, and
 * `invalid` if it's too high or too precise.
 */
export function discountFault(value: number | string | null): "none" | "error" | "invalid" {
  if (value === null || value === "") return "none";
  if (!(Number(value) >= 0)) return "error";
  const [whole = "", decimals = ""] = String(value).split(".");
  const isInvalid = whole.length > 3 || decimals.length > 2 || Number(value) > 100;
  return isInvalid ? "invalid" : "none";
}
