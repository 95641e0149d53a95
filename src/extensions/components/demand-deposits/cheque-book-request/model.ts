import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { ChequeBookDetails } from "@/components/demand-deposits/cheque-book-request/model";

const version = "cz/v1";

interface BookCodes {
  bookCodeList: { accType: string; chqLeaves: string; bookCode: string }[];
}

export const fetchBookcode = (): Promise<BookCodes> => baseService.fetch({ url: "chequeBook/bookcode", version });

export const requestChequeBook = (details: ChequeBookDetails): Promise<Answer> =>
  baseService.add({ url: "chequeBook/request", version, body: details });
