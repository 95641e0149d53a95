import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { saveHandoff } from "@/base-models/page";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { fetchWallet, type Wallet } from "@/components/wallet/wallet";
import { nls as held } from "@/components/wallet/wallet-success.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { PayInOutcome } from "../outcome";
import { nls } from "../wallet-external.texts";

interface Params {
  transactionReferenceNo?: string;
  bankReferenceNo?: string;
  amount?: string;
}

/** How the payment ended, by which number, and what the wallet holds now. */
interface Ended {
  reference: string;
  succeeded: boolean;
  wallet?: Wallet;
}

/** Asks for the money as the gateway's return tells of it. The bank credits, once, what the gateway itself has reported. */
async function completeTransaction({ transactionReferenceNo = "", bankReferenceNo, amount }: Params): Promise<Ended> {
  const payInDTO = {
    transactionReferenceNo,
    transactionAmount: { amount: Number(amount ?? 0), currency: "AUD" }, // whatever the wallet's is: the bank knows this record so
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
    return { reference, succeeded: true, wallet: await unlessLate(fetchWallet) };
  } catch (failed) {
    if (!(failed instanceof FailedCall) || failed.mayBeDone) throw failed; // it can be asked again
    return { reference: transactionReferenceNo, succeeded: false };
  }
}

/** Where the gateway sends those who have paid. */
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
            <PayInOutcome succeeded={ended.succeeded} rows={[{ label: held.balance, value: ended.wallet?.balance?.availableBalance }]}>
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
