import { observer } from "mobx-react-lite";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Reading } from "@/framework/elements/api/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { DepositDetails } from "../model";
import { fetchExchangeRate, type NewDeposit } from "./model";
import { type Opening, termsOf } from "./opening";
import { rateLabel } from "./rows";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

interface Props {
  opening: Opening;
  figures: Reading<DepositDetails & { of: string }, [NewDeposit]>;
}

/** What the bank would pay for it. What was asked for something else isn't shown any more. */
export const Figures = observer(({ opening, figures }: Props) => {
  const { product, source, amount, currency } = opening;
  const complete = product && source && amount;
  const known = complete && figures.value?.of === JSON.stringify(termsOf(opening)) ? figures.value : undefined;
  return (
    <PageSection heading={texts.maturityDetails}>
      <CallButton variant="default" disabled={!complete} onClick={() => figures.read(termsOf(opening))}>
        {texts.calculateMaturity}
      </CallButton>
      <div aria-live="polite">
        {known && (
          <>
            <Rows
              rows={[
                { label: rateLabel(product?.module), value: `${known.interestRate}%` },
                { label: texts.maturityAmount, value: known.maturityAmount },
                { label: texts.maturityDate, value: known.maturityDate },
              ]}
            />
            <p>{texts.maturityNote}</p>
            <p>{texts.taxNote}</p>
          </>
        )}
      </div>
      {complete && source.currencyCode !== currency && (
        <Exchange key={`${source.currencyCode} ${currency}`} {...{ amount, currency }} from={source.currencyCode} />
      )}
    </PageSection>
  );
});

/** What a deposit in another currency costs in that of the account. */
const Exchange = observer(({ amount, currency, from }: { amount: number; currency: string; from: string }) => {
  const rate = useReading(() => fetchExchangeRate(from, currency));
  return (
    <Loaded reading={rate}>
      {(known) => (
        <Rows
          rows={[
            { label: texts.exchangeRate, value: known && `1 ${currency} = ${known} ${from}` },
            { label: texts.exchangeAmount, value: known && { amount: known * amount, currency: from } },
          ]}
        />
      )}
    </Loaded>
  );
});
