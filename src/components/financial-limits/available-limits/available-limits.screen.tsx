import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { AvailableLimits } from "@/records/payments";
import { nls } from "@/resources/nls/available-limits";

interface Params {
  /** The transaction's code. */
  type?: string;
  /** The payee's key. */
  id?: string;
  accessPointValue?: string;
  /**
   * True if the transaction's own limits are shown below, with a note if there are none. They may allow more than is possible now, because
   * other limits are shared with other transactions.
   */
  besideLimits?: boolean;
}

/** Further details that the payment's screen may provide. */
interface Payment {
  parentTaskCode?: string;
  customPayeeId?: string;
  paymentType?: string;
  network?: string;
}

/** The only transaction for which the type of payment is more precise than the network. */
const byPaymentType = "PC_F_CGNDP";

const availableLimits = ({ params, rootModel }: ComponentParams<Params, Payment | undefined>) => {
  const payment = rootModel ?? {};
  const taskCode = ("parentTaskCode" in payment ? payment.parentTaskCode : params.type) ?? "";
  const { network, paymentType } = payment;
  const query = {
    payeeId: params.id || payment.customPayeeId || "",
    accessPointValue: params.accessPointValue ?? "",
    networkType: (taskCode === byPaymentType ? paymentType || network : network || paymentType) ?? "",
  };
  return viewModel({
    besideLimits: params.besideLimits,
    amountSpent: query.payeeId ? nls.spentOrNew : nls.amountSpent,
    limits: reading((): Promise<AvailableLimits> => baseService.fetch({ url: "me/availableLimits/{taskCode}", query }, { taskCode })),
  });
};

/** The amounts and the number of payments that are possible now. */
export default screen(
  availableLimits,
  (vm) => (
    <Loaded reading={vm.limits}>
      {({ amountRange, maxCount, approvalRequired }) => {
        const isAmountSpent = amountRange && amountRange.maxTransaction.amount < Math.max(amountRange.minTransaction.amount, 0.01);
        const figures = (
          <>
            {amountRange && (
              <Rows
                rows={[
                  { label: nls.minimum, value: amountRange.minTransaction },
                  { label: nls.maximum, value: amountRange.maxTransaction },
                  { label: nls.count, value: maxCount },
                ]}
              />
            )}
            {amountRange && vm.besideLimits && <p>{nls.shared}</p>}
            {!amountRange && !vm.besideLimits && <p>{nls.noLimits}</p>}
            {isAmountSpent && <p>{vm.amountSpent}</p>}
            {maxCount === 0 && <p>{nls.countSpent}</p>}
            {approvalRequired && <p>{nls.approvalRequired}</p>}
          </>
        );
        return vm.besideLimits ? <PageSection heading={nls.now}>{figures}</PageSection> : figures;
      }}
    </Loaded>
  ),
  { reads: "limits" },
);
