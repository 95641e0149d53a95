import { chequeBookForm } from "@/components/demand-deposits/cheque-book-request/cheque-book-request";
import { base } from "@/components/demand-deposits/cheque-book-request/view-model";

/** Several books can be ordered at once, each of the one size. */
export default chequeBookForm({ ...base, start: () => ({ noOfChequeBooks: "1" }) });
