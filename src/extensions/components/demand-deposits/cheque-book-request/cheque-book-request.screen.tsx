import { chequeBookForm } from "@/components/demand-deposits/cheque-book-request/cheque-book-request";
import { newDelivery } from "@/framework/elements/api/places/delivery";
import { accountType } from "./account-type";
import { fetchBookCodes, requestChequeBook } from "./model";

export default chequeBookForm({
  async leaves({ productDTO }) {
    const type = accountType(productDTO?.productId ?? "");
    const bookCodes = await fetchBookCodes();
    return bookCodes
      .filter(({ accType }) => accType === type)
      .map(({ chqLeaves, bookCode }) => ({ value: chqLeaves, label: chqLeaves, bookCode }));
  },
  send: requestChequeBook,
  start: () => ({ chequeDeliveryDetailsDTO: { ...newDelivery(), deliveryOption: "ACC" } }),
  check: true,
});
