import { flow } from "@/framework/elements/api/forms/flow";
import { newTransfer, type Transfer, TransferFields, transferOf } from "../transfer-fields";
import { transfer } from "../wallet";
import { nls as success } from "../wallet-success.texts";
import { nls } from "./texts";

/** A payment that the user has started, or one that another holder has requested. */
interface Payment extends Transfer {
  notificationId?: string;
  /** The name of the holder who has requested the payment. */
  name?: string;
  requesterEmail?: string;
}

const rowsOf = ({ name, requesterEmail, payeeEmail, payeeNumber, amount, comments }: Payment) => [
  { label: nls.who, value: requesterEmail ? [requesterEmail, name] : (payeeEmail ?? payeeNumber) },
  { label: nls.amount, value: amount },
  { label: nls.comments, value: comments },
];

/** Pays another holder from the user's wallet. */
export default flow({
  transactionName: nls.header,
  banner: ({ notificationId }) => (notificationId ? undefined : nls.check),
  buttons: { review: nls.header, confirm: nls.confirm },
  initialValues: newTransfer,
  opened: ({ wallet }) => wallet.read(),
  fields: (entered) => <TransferFields entered={entered} texts={nls} spends />,
  request: (entered): Payment => transferOf(entered),
  rows: rowsOf,
  send: ({ notificationId, name: _, requesterEmail: __, ...payment }) => transfer(notificationId ? { notificationId } : payment),
  messages: { AUTO_AUTH: success.successful },
  confirmation: ({ availableBalance }, payment) => ({
    confirmScreenDetails: [...rowsOf(payment), { label: success.balance, value: availableBalance }],
  }),
});
