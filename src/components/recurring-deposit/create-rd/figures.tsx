import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { rateText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { PlannedDeposit } from "@/records/deposits";
import { type DepositEntry, termsOf } from "./entry";
import type { NewRecurringDeposit, Opening } from "./model";
import { nls } from "./texts";

export type InstalmentFigures = Reading<PlannedDeposit & { of: string }, [NewRecurringDeposit]>;

/** Returns a call that reads the bank's calculation for a new deposit. `of` contains the data that it was made for, as JSON. */
export const figuresBy =
  ({ plan }: Opening) =>
  async (deposit: NewRecurringDeposit) => ({
    ...(await plan(deposit)),
    of: JSON.stringify(deposit),
  });

/** The bank's calculation for the new deposit. It's hidden when an entry that it depends on has changed. */
export const FigureRows = observer(({ entry, figures }: { entry: DepositEntry; figures: InstalmentFigures }) => {
  const { product, amount, term } = entry;
  const current = product && figures.value?.of === JSON.stringify(termsOf(entry)) ? figures.value : undefined;
  const calculate = () => {
    if (!product) return showMessages(null, [nls.validate.product]);
    if (!amount || term.years === null || term.months === null) return showMessages(null, [nls.depositDetail.fieldEmpty]);
    return figures.read(termsOf(entry));
  };
  return (
    <PageSection>
      <CallButton variant="default" onClick={calculate}>
        {nls.depositDetail.calculate}
      </CallButton>
      <div aria-live="polite">
        {current && (
          <Rows
            rows={[
              { label: nls.depositDetail.interestRate, value: rateText(current.interestRate) },
              { label: nls.maturityDetail.maturityAmount, value: current.maturityAmount },
              { label: nls.maturityDetail.maturityDate, value: current.maturityDate },
            ]}
          />
        )}
      </div>
    </PageSection>
  );
});
