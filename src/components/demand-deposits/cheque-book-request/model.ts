import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Delivery, newDelivery } from "@/framework/elements/api/places/delivery";

export interface ChequeBookDetails {
  accountId: Identifier | null;
  noOfChequeLeaves: string;
  /** The bank's code for this size of cheque book and type of account. */
  bookCode?: string;
  /** The number of books. Only in markets where customers can order several at once. */
  noOfChequeBooks?: string;
  personalizedTitle: string;
  currency: string;
  chequeBookTypeList: { stockCode: "P" | (string & {}); stockCurrency: string; stockDescription: string }[];
  /** Delivery details of the cheque book. The type of address is sent only as a code. */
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
