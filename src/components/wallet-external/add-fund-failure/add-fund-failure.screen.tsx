import { format } from "@/base-models/formatters";
import { saveHandoff } from "@/base-models/page";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import type { Begun } from "../add-fund/add-fund.screen";
import { PayInOutcome } from "../outcome";
import { nls } from "../wallet-external.texts";

interface Params {
  transactionReferenceNo?: string;
  sessionStorageData?: Partial<Begun>;
}

/**
 * The page to which the gateway returns users whose payment has failed. Users who haven't started a payment here have only followed a link,
 * and see their wallet instead.
 */
export default fromAddress(
  { transactionReferenceNo: /\d+/ },
  screen(
    ({ params: { transactionReferenceNo = "", sessionStorageData }, dashboard }: ComponentParams<Params>) => ({
      transactionReferenceNo,
      isReturn: !!sessionStorageData?.paysIn,
      opened() {
        saveHandoff();
        if (!this.isReturn) dashboard.switchModule("wallet");
      },
    }),
    ({ transactionReferenceNo, isReturn }) =>
      isReturn && <PayInOutcome succeeded={false}>{format(nls.reference, { refnumber: transactionReferenceNo })}</PayInOutcome>,
    { heading: add.header },
  ),
  true,
);
