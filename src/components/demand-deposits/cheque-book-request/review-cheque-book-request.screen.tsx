import { observer } from "mobx-react-lite";
import type { Identifier } from "@/base-models/values";
import { fetchOwnAccounts } from "@/framework/elements/api/accounts/account-list";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { ChequeBookDetails } from "./model";
import { nls } from "./texts";

const { chequeBookRequest: labels, common, confirmationMsg } = nls;

const messages = { ...confirmationMsg, AUTO_AUTH: `${confirmationMsg.AUTO_AUTH} ${labels.chequeBookRequestConfirm}` };
/** The messages for a book that is sent to the customer's own address. They say so while the request awaits approval. */
const posted = { ...messages, INITIATED: `${messages.INITIATED} ${labels.initiateNote}` };

/** Shows the account holder's name to approvers, as the request contains only the account's number. */
const Holder = observer(({ of }: { of: Identifier }) => {
  const { value: accounts = [] } = useReading(fetchOwnAccounts);
  return accounts.find(({ id }) => id.value === of.value)?.partyName;
});

export default reviewScreen<ChequeBookDetails & { accountName?: string }>(
  ({ chequeDeliveryDetailsDTO: { address, deliveryOption }, ...data }, send) => (
    <Review
      transactionName={labels.transactionName}
      banner={common.reviewHeader}
      rows={[
        { label: labels.accountNumber, value: data.accountId },
        { label: labels.name, value: data.accountName ?? <Holder of={data.accountId!} /> },
        { label: labels.chequeBookType, value: data.chequeBookTypeList[0]?.stockDescription },
        { label: labels.NumberOfLeaves, value: data.noOfChequeLeaves },
        { label: labels.NumberOfCheques, value: data.noOfChequeBooks },
        { label: labels.chequeBookTypeValue, value: data.personalizedTitle },
        { label: common.DeliveryLocation, value: [address.branchName, ...addressLines(address)] },
      ]}
      messages={deliveryOption === "ACC" ? posted : messages}
      confirmation={{ pending: true }} // the bank still has to produce the cheque book
      onConfirm={send}
    />
  ),
);
