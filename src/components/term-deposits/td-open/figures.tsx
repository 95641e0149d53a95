import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Reading } from "@/framework/elements/api/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { DepositDetails } from "@/records/deposits";
import { fetchExchangeRate, type NewDeposit } from "./model";
import { isComplete, type Opening, termsOf } from "./opening";
import { rateLabel } from "./rows";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

interface Props {
  opening: Opening;
  figures: Reading<DepositDetails & { of: string }, [deposit: NewDeposit, showMessage?: boolean]>;
}

/** What the bank would pay for it, asked as soon as amount and term are there. The button says why it can't tell. */
export const DepositFigures = observer(({ opening, figures }: Props) => {
  const { product, source, amount, currency } = opening;
  const terms = isComplete(opening) ? JSON.stringify(termsOf(opening)) : undefined;
  const known = terms && figures.value?.of === terms ? figures.value : undefined;
  useEffect(() => {
    if (!terms) return;
    const pause = setTimeout(() => figures.read(JSON.parse(terms)), 400);
    return () => clearTimeout(pause);
  }, [terms, figures]);
  return (
    <PageSection heading={texts.maturityDetails}>
      {!terms && <p>{texts.figuresNote}</p>}
      {terms && figures.failed && (
        <CallButton variant="default" onClick={() => figures.read(termsOf(opening), true)}>
          {texts.calculateMaturity}
        </CallButton>
      )}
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
      {terms && source && amount && source.currencyCode !== currency && (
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
