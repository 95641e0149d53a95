/*
 * Reviews currency pairs that are to be added or changed, next to their present values if they
 * exist, and sends them on confirmation. `isNew` steers the whole screen: new pairs are sent with
 * `confirmSettings` and have nothing to compare with, while changed pairs are sent with
 * `updateCurrencyPairs`.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Compared } from "@/framework/elements/api/display/compared";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type ForexSettings, fetchForexPairs, pairOf } from "@/records/forex-deals";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { PairTable } from "../pair-table";
import { confirmSettings, fetchForexDealTimerFlag, updateCurrencyPairs } from "../settings";
import { nls } from "../view-forex-deal-settings.texts";

/**
 * An explicit `isNew` wins; otherwise it is derived from `taskCode`. The form for new pairs passes
 * `isNew: true`. The form for changes passes neither, so `undefined === "FX_M_CDS"` gives false
 * and the pairs are updated. A stored request with the task `FX_M_CDS` gives true.
 */
interface Params extends ConflictCheck {
  data: ForexSettings;
  /** True if the pairs are new. */
  isNew?: boolean;
  /** The task of a stored request. It tells an approver's review if the pairs are new. */
  taskCode?: string;
  mode?: "approval";
}

/** The review of currency pairs that are added or changed, for the administrator and the approver. */
export default screen(
  ({ params: { data, taskCode, isNew = taskCode === "FX_M_CDS" } }: ComponentParams<Params>) => ({
    settings: { forexDealMaintenanceList: data.forexDealMaintenanceList },
    isNew,
    known: reading(async () => {
      // The pairs are only read for a change. If the flag can't be read, `timer` is true and the
      // validity is shown, whereas a failure to read the pairs stops the review from loading.
      const [timer = true, pairs] = await Promise.all([unlessFailed(fetchForexDealTimerFlag), isNew ? [] : fetchForexPairs()]);
      // Keeps only the present values of the pairs under review. With three pairs stored and one
      // changed, `before` has one row; for new pairs it is empty and the comparison is left out.
      const meant = new Set((data.forexDealMaintenanceList ?? []).map(pairOf));
      return { timer, before: pairs.filter((pair) => meant.has(pairOf(pair))) };
    }),
  }),
  ({ settings, isNew, known }) => (
    <Loaded reading={known}>
      {({ timer, before }) => (
        <Review
          transactionName={nls.header}
          banner={nls.reviewHeaderMsg}
          rows={[]}
          submit={reviewed.confirm}
          onConfirm={() => (isNew ? confirmSettings(settings) : updateCurrencyPairs(settings))}
        >
          <Compared before={before.length > 0 && <PairTable label={nls.label2} rows={before} timer={timer} />}>
            <PairTable label={nls.label2} rows={settings.forexDealMaintenanceList ?? []} timer={timer} />
          </Compared>
        </Review>
      )}
    </Loaded>
  ),
  { reads: "known" },
);
