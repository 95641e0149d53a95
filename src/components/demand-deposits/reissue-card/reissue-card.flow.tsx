import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { flow } from "@/framework/elements/api/forms/flow";
import { replaceDebitCard } from "@/records/debit-cards";
import { cardDelivery } from "../card-delivery";
import { nls } from "./texts";

/** Requests a new card in place of the present one. */
export default flow({
  ...cardDelivery("REPLACE_DEBIT_CARD", "reissue-card"),
  transactionName: nls.transactionName,
  banner: nls.reviewHeading1,
  /** Only a response with the number of the request shows that the bank's staff have got it. */
  send: (request) => replaceDebitCard(request, request, { saysResult: "serviceId" }),
  confirmation: ({ serviceId }) => filed(serviceId),
});
