import { nls as add } from "@/components/wallet/add-money-to-wallet/texts";
import { format } from "@/framework/base-models/formatters";
import { FailedCall } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import type { Amount } from "@/records/values";
import { PayInOutcome } from "../outcome";
import { nls } from "../wallet-external.texts";

interface Params {
  transactionReferenceNo?: string;
  bankReferenceNo?: string;
}

interface PayIn {
  transactionReferenceNo: string;
  transactionAmount?: Amount;
}

/** Asks for the money by its numbers alone: what was paid, the gateway has told the bank, which credits it once. */
async function completeTransaction(transactionReferenceNo: string, bankReferenceNo: string): Promise<PayIn & { succeeded: boolean }> {
  try {
    const data = JSON.stringify({ payInDTO: { transactionReferenceNo, bankReferenceNo } });
    const { payInDTO }: { payInDTO: PayIn } = await baseService.update(
      { url: "wallets/{transactionReferenceNo}/credit", data },
      { transactionReferenceNo },
    );
    return { ...payInDTO, succeeded: true };
  } catch (failed) {
    if (!(failed instanceof FailedCall) || failed.mayBeDone) throw failed; // it can be asked again
    return { transactionReferenceNo, succeeded: false };
  }
}

/** Where the gateway sends those who have paid. */
export default fromAddress(
  { transactionReferenceNo: /\d+/, bankReferenceNo: /\d+/ },
  screen(
    ({ params: { transactionReferenceNo = "", bankReferenceNo } }: ComponentParams<Params>) => ({
      payIn: reading(async () => (bankReferenceNo ? completeTransaction(transactionReferenceNo, bankReferenceNo) : null)),
    }),
    ({ payIn }) => (
      <Loaded reading={payIn}>
        {(ended) =>
          ended && (
            <PayInOutcome succeeded={ended.succeeded} rows={[{ label: add.amount, value: ended.transactionAmount }]}>
              {format(nls.reference, { refnumber: ended.transactionReferenceNo })}
            </PayInOutcome>
          )
        }
      </Loaded>
    ),
    { heading: add.header, reads: "payIn" },
  ),
  true,
);
