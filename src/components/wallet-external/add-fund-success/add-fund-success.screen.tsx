import { reading } from "@/base-models/calls/reading";
import { forConfirmation } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { saveHandoff } from "@/base-models/page";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { fetchWallet, type Wallet } from "@/components/wallet/wallet";
import { nls as success } from "@/components/wallet/wallet-success.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { PayInOutcome } from "../outcome";
import { nls } from "../wallet-external.texts";

interface Params {
  transactionReferenceNo?: string;
  bankReferenceNo?: string;
  amount?: string;
}

/** The outcome of the payment, its reference number, and the wallet with its new balance. */
interface Ended {
  reference: string;
  succeeded: boolean;
  wallet?: Wallet;
}

/**
 * Asks the bank to credit the payment, with the data from the gateway's address. The bank credits only what the gateway itself has
 * reported, and only once.
 */
async function completeTransaction({ transactionReferenceNo = "", bankReferenceNo, amount }: Params): Promise<Ended> {
  const payInDTO = {
    transactionReferenceNo,
    transactionAmount: { amount: Number(amount ?? 0), currency: "AUD" }, // the bank expects this value, whatever the wallet's currency is
    comments: null,
    transactionStatus: "SUCCESSFUL" as const,
    bankReferenceNo,
  };
  try {
    const { payInDTO: credited }: { payInDTO?: { transactionReferenceNo?: string } } = await baseService.update(
      { url: "wallets/{transactionReferenceNo}/credit", body: { payInDTO } },
      { transactionReferenceNo },
    );
    const reference = credited?.transactionReferenceNo ?? transactionReferenceNo;
    return { reference, succeeded: true, wallet: await forConfirmation(fetchWallet) };
  } catch (failed) {
    if (!(failed instanceof FailedCall) || failed.mayBeDone) throw failed; // the user can try again
    return { reference: transactionReferenceNo, succeeded: false };
  }
}

/** The page to which the gateway returns users who have paid. */
export default fromAddress(
  { transactionReferenceNo: /\d+/, bankReferenceNo: /\d+/, amount: /\d{1,12}(\.\d{1,3})?/ },
  screen(
    ({ params }: ComponentParams<Params>) => ({
      payIn: reading(async () => (params.bankReferenceNo ? completeTransaction(params) : null)),
      opened: () => saveHandoff(),
    }),
    ({ payIn }) => (
      <Loaded reading={payIn}>
        {(ended) =>
          ended && (
            <PayInOutcome succeeded={ended.succeeded} rows={[{ label: success.balance, value: ended.wallet?.balance?.availableBalance }]}>
              {format(nls.reference, { refnumber: ended.reference })}
            </PayInOutcome>
          )
        }
      </Loaded>
    ),
    { heading: add.header, reads: "payIn" },
  ),
  true,
);
