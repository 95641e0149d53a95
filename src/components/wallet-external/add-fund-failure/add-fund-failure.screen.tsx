import { format } from "@/base-models/formatters";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { PayInOutcome } from "../outcome";
import { nls } from "../wallet-external.texts";

/** Where the gateway sends those whose payment has failed. */
export default fromAddress(
  { transactionReferenceNo: /\d+/ },
  screen(
    ({ params: { transactionReferenceNo = "" } }: ComponentParams<{ transactionReferenceNo?: string }>) => ({ transactionReferenceNo }),
    ({ transactionReferenceNo }) => (
      <PayInOutcome succeeded={false}>{format(nls.reference, { refnumber: transactionReferenceNo })}</PayInOutcome>
    ),
    { heading: add.header },
  ),
  true,
);
