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

/** Has the bank ask the aggregator, and book once what has arrived. */
const confirmTransfer = (paymentId: string): Promise<object> =>
  baseService.patch({ url: "wallets/transfer/external/{paymentId}", version: "v1", body: {}, repeatable: true }, { paymentId });

/** The transfer once the wallet has its money; null where there is none. */
async function verify(paymentId: string): Promise<Transfer | null> {
  try {
    const transfer = await fetchTransfer(paymentId);
    await confirmTransfer(paymentId);
    return transfer;
  } catch (failed) {
    if (!(failed instanceof FailedCall) || failed.mayBeDone) throw failed; // it can be asked again
    return null;
  }
}

/** Where an aggregator sends those who have paid: whether they have, the bank finds out. */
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
