import { bidi } from "@/base-models/formatters";
import { chequeBookForm } from "@/components/demand-deposits/cheque-book-request/cheque-book-request";
import { newDelivery } from "@/framework/elements/api/places/delivery";
import { accountType } from "./account-type";
import { fetchBookCodes, requestChequeBook } from "./model";

export default chequeBookForm({
  async leaves({ productDTO }) {
    const type = productDTO?.productId && accountType(productDTO.productId);
    const all = await fetchBookCodes();
    // Without a product, the type of the account isn't known. Then each size is offered.
    const books = all.filter(({ accType, chqLeaves }, at) =>
      type ? accType === type : all.findIndex((one) => one.chqLeaves === chqLeaves) === at,
    );
    return books.map(({ chqLeaves, bookCode }) => {
      const isOnly = books.filter((one) => one.chqLeaves === chqLeaves).length === 1;
      return { value: bookCode, label: isOnly ? chqLeaves : bidi`${chqLeaves} (${bookCode})`, noOfChequeLeaves: chqLeaves, bookCode };
    });
  },
  send: requestChequeBook,
  start: () => ({ chequeDeliveryDetailsDTO: { ...newDelivery(), deliveryOption: "ACC" } }),
  check: true,
});
