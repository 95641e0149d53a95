import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { flow } from "@/framework/elements/api/forms/flow";
import { replaceDebitCard } from "@/records/debit-cards";
import { cardDelivery } from "../card-delivery";
import { nls } from "./texts";

/** Has the bank send a new card in place of one. */
export default flow({
  ...cardDelivery("REPLACE_DEBIT_CARD", "reissue-card"),
  transactionName: nls.transactionName,
  banner: nls.reviewHeading1,
  /** Without its number nobody has the request in hand. */
  send: (request) => replaceDebitCard(request, request, { saysResult: "serviceId" }),
  confirmation: ({ serviceId }) => filed(serviceId),
});
