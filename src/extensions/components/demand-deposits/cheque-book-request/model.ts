import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { ChequeBookDetails } from "@/components/demand-deposits/cheque-book-request/model";
import type { AccountType } from "./account-type";

const version = "cz/v1";

interface BookCode {
  accType: AccountType;
  chqLeaves: string;
  bookCode: string;
}

export const fetchBookCodes = (): Promise<BookCode[]> => fetchList("bookCodeList", { url: "chequeBook/bookcode", version });

export const requestChequeBook = (details: ChequeBookDetails): Promise<Answer> =>
  baseService.add({ url: "chequeBook/request", version, dedupeKey: [details.accountId?.value], body: details });
