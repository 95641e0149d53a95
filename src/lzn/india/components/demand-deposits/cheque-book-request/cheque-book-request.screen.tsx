import { chequeBookForm } from "@/components/demand-deposits/cheque-book-request/cheque-book-request";
import { requestChequeBook } from "@/components/demand-deposits/cheque-book-request/model";

/** In this market, several cheque books can be ordered at once, and there is only one size. */
export default chequeBookForm({ send: requestChequeBook, start: () => ({ noOfChequeBooks: "1" }) });
