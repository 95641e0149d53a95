import { chequeBookForm } from "@/components/demand-deposits/cheque-book-request/cheque-book-request";
import { requestChequeBook } from "@/components/demand-deposits/cheque-book-request/model";

/** Several books can be ordered at once, each of the one size. */
export default chequeBookForm({ send: requestChequeBook, start: () => ({ noOfChequeBooks: "1" }) });
