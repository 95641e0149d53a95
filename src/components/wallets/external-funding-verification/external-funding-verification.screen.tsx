import { reading } from "@/base-models/calls/reading";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { PayInOutcome } from "@/components/wallet-external/outcome";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { nls } from "./texts";

interface Transfer {
  amount?: Amount;
}

const fetchTransfer = (paymentId: string): Promise<Transfer> =>
  baseService.fetch({ url: "wallets/transfer/{paymentId}", version: "v1", optional: true }, { paymentId });

/**
 * Has the bank ask the payment aggregator, and credit the money that has arrived. If this is requested again, the money is still credited
 * only once.
 */
const confirmTransfer = (paymentId: string): Promise<object> =>
  baseService.patch({ url: "wallets/transfer/external/{paymentId}", version: "v1", body: {}, repeatable: true }, { paymentId });

/** Returns the transfer once the money is in the wallet. Null if the bank refuses to credit it. */
async function verify(paymentId: string): Promise<Transfer | null> {
  try {
    const transfer = await fetchTransfer(paymentId);
    await confirmTransfer(paymentId);
    return transfer;
  } catch (failed) {
    if (!(failed instanceof FailedCall) || failed.mayBeDone) throw failed; // the user can try again
    return null;
  }
}

/** The page to which a payment aggregator returns users after a payment. It asks the bank whether the payment was successful. */
export default fromAddress(
  { paymentId: /\d+/ },
  screen(
    ({ params: { paymentId = "" } }: ComponentParams<{ paymentId?: string }>) => ({ transfer: reading(() => verify(paymentId)) }),
    ({ transfer }) => (
      <Loaded reading={transfer} placeholder={<p role="status">{nls.wait}</p>}>
        {(transfer) => (
          <PayInOutcome
            succeeded={!!transfer}
            rows={[
              { label: add.transferFrom, value: nls.externalResource },
              { label: add.transferTo, value: add.wallet },
              { label: add.amount, value: transfer?.amount },
            ]}
          >
            {!transfer && nls.failed}
          </PayInOutcome>
        )}
      </Loaded>
    ),
    { heading: add.header, reads: "transfer" },
  ),
  true,
);
