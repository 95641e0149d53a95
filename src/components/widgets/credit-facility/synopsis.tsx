/*
 * Draws the summary shared by facilities and collateral: for each currency, a bar and rows with
 * the total, used and available amounts. The caller supplies a reading of shares, whose wholes
 * decide which currencies appear. An empty result removes the whole section, while a reading
 * without a value yet keeps the heading.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { bidi, format, rateText } from "@/base-models/formatters";
import { totalIn, totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { percentOf } from "@/components/credit-facility/facilities";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { nls } from "./credit-facility.texts";

/**
 * The amounts of one record. Used and available amounts count only in a currency that also occurs
 * among the wholes.
 */
export interface Share {
  whole: Amount;
  used: Amount;
  available: Amount;
}

interface Props {
  heading: string;
  /** The label of the total. */
  label: string;
  shares: Reading<readonly Share[]>;
  /** The page with the details. */
  opens: "facility-overview" | "collateral-overview";
}

/** The total in each currency, and how much of it is used. Shows nothing if there are no records. */
export const Synopsis = observer(({ heading, label, shares, opens }: Props) =>
  shares.value?.length === 0 ? null : (
    <PageSection
      heading={heading}
      aside={
        <ScreenLink size="sm" to={opens}>
          {nls.viewDetails}
        </ScreenLink>
      }
    >
      <Loaded reading={shares}>
        {(all) =>
          totalsOf(all.map(({ whole }) => whole)).map((whole) => {
            const used = totalIn(
              whole.currency,
              all.map((one) => one.used),
            );
            const available = totalIn(
              whole.currency,
              all.map((one) => one.available),
            );
            // With 400 used of 1000 this is 40, and the row for the available amount shows 60.
            // That number is 100 minus this one, not derived from available, so the two add up
            // despite rounding. If the total is 0, the available share is shown as 0 instead of
            // 100.
            const percent = percentOf(used.amount, whole.amount);
            return (
              <div key={whole.currency}>
                <UtilisationBar label={format(nls.progressValue, { number: percent })} used={used} total={whole} />
                <Rows
                  rows={[
                    { label, value: whole },
                    { label: bidi`${nls.utilizedAmount} (${rateText(percent)})`, value: used },
                    { label: bidi`${nls.availableAmount} (${rateText(whole.amount > 0 ? 100 - percent : 0)})`, value: available },
                  ]}
                />
              </div>
            );
          })
        }
      </Loaded>
    </PageSection>
  ),
);
