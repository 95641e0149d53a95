import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Delivery, newDelivery } from "@/framework/elements/api/places/delivery";

export interface ChequeBookDetails {
  accountId: Identifier | null;
  noOfChequeLeaves: string;
  /** The bank's own name of this size for this type of account. */
  bookCode?: string;
  /** Only where the market lets customers order several at once. */
  noOfChequeBooks?: string;
  personalizedTitle: string;
  currency: string;
  chequeBookTypeList: { stockCode: "P" | (string & {}); stockCurrency: string; stockDescription: string }[];
  /** What a kind of address is called, the bank knows by its code. */
  chequeDeliveryDetailsDTO: Omit<Delivery, "addressTypeDescription">;
}

export const newChequeBook = (): ChequeBookDetails & { chequeDeliveryDetailsDTO: Delivery } => ({
  accountId: null,
  noOfChequeLeaves: "",
  personalizedTitle: "",
  currency: "",
  chequeBookTypeList: [{ stockCode: "", stockCurrency: "", stockDescription: "" }],
  chequeDeliveryDetailsDTO: newDelivery(),
});

export const fetchChequeBookType = (): Promise<readonly Enumerated[]> => enumeration("chequeBookType");
export const fetchBookSizes = (): Promise<readonly Enumerated[]> => enumeration("chequeBookLeaves");

export const requestChequeBook = (details: ChequeBookDetails): Promise<Answer> =>
  baseService.add({ url: "accounts/demandDeposit/{accountId}/chequeBooks", body: details }, { accountId: details.accountId!.value });
