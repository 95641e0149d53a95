/*
 * Shows the currency pair that is about to be deleted and deletes it on confirmation. The
 * parameters only name the two currencies, so the status and the validity are looked up among the
 * pairs that are read here. If the pair is no longer among them, its name still appears, with no
 * status and no validity row.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type ForexPair, fetchForexPairs, pairOf } from "@/records/forex-deals";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { deleteCurrencyPair, fetchForexDealTimerFlag, windowText } from "../settings";
import { nls } from "../view-forex-deal-settings.texts";

interface Params {
  /**
   * These two currencies identify the pair, both in the lookup and in the request that deletes it.
   */
  data: Pick<ForexPair, "currency1" | "currency2">;
  mode?: "approval";
}

/** The review before a currency pair is deleted. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => ({
    data,
    known: reading(async () => {
      // A failure to read the flag is tolerated: `timer` then defaults to true, so the validity is
      // shown rather than withheld. A failure to read the pairs isn't, and the review doesn't
      // load.
      const [timer = true, pairs] = await Promise.all([unlessFailed(fetchForexDealTimerFlag), fetchForexPairs()]);
      return { timer, pair: pairs.find((pair) => pairOf(pair) === pairOf(data)) };
    }),
  }),
  ({ data, known }) => (
    <Loaded reading={known}>
      {({ timer, pair }) => (
        <Review
          transactionName={nls.deletion}
          rows={[
            { label: nls.currCombo, value: pairOf(data) },
            { label: nls.status, value: pair?.status, options: optionsOf(nls.pairStatus) },
            timer && !!pair && { label: nls.refreshTimeFrame, value: windowText(pair.refreshWindow) },
          ]}
          submit={reviewed.confirm}
          onConfirm={() => deleteCurrencyPair(data.currency1, data.currency2)}
        />
      )}
    </Loaded>
  ),
  { reads: "known" },
);
