/*
 * Shows the bank's calculation for a deposit that is still being entered and, if the paying
 * account has another currency, its price in that currency. The button checks the entries with
 * `missingOf`, converts them with `termsOf` and hands them to the `figures` reading, which the
 * parent owns. The answer carries the terms it was made for, and each render compares them with
 * the present entries, so no code has to clear outdated figures. The exchange rate is a separate
 * reading inside `Exchange` and doesn't become part of the deposit.
 */
import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { numberText, rateText } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { PlannedDeposit } from "@/records/deposits";
import { type DepositForm, missingOf, termsOf } from "./deposit-form";
import { fetchExchangeRate, type NewDeposit } from "./model";
import { rateLabel } from "./rows";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

interface Props {
  /**
   * Must have a product, since every render calls `termsOf`, which reads the product without a
   * check.
   */
  opening: DepositForm;
  figures: Reading<PlannedDeposit & { of: string }, [deposit: NewDeposit]>;
}

/** The bank's calculation for the new deposit. It's hidden when an entry that it depends on has changed. */
export const DepositFigures = observer(({ opening, figures }: Props) => {
  const { product, productType, source, amount, currency } = opening;
  // An account that breaks the market's rule gets no price. Without such a rule, differing
  // currencies are enough, e.g. a deposit in USD paid from an account in INR.
  const isExchanged = source && source.currencyCode !== currency && !opening.sourceRule?.(source, productType);
  // Both sides are JSON of what `termsOf` returns, so the order of its keys has to stay stable. If
  // the amount changes from 5000 to 6000, the figures disappear; back at 5000, they match again
  // without another call.
  const current = figures.value?.of === JSON.stringify(termsOf(opening)) ? figures.value : undefined;
  const calculate = () => {
    const missing = missingOf(opening);
    return missing ? showMessages(null, [missing]) : figures.read(termsOf(opening));
  };
  return (
    <PageSection heading={texts.maturityDetails}>
      <CallButton variant="default" onClick={calculate}>
        {texts.calculateMaturity}
      </CallButton>
      <div aria-live="polite">
        {current && (
          <>
            <Rows
              rows={[
                { label: rateLabel(product?.module), value: rateText(current.interestRate) },
                { label: texts.maturityAmount, value: current.maturityAmount },
                { label: texts.maturityDate, value: current.maturityDate },
              ]}
            />
            <h3>{texts.terms}</h3>
            <p>{texts.maturityNote}</p>
            <p>{texts.taxNote}</p>
          </>
        )}
      </div>
      {isExchanged && <Exchange key={`${source.currencyCode} ${currency}`} {...{ amount, currency }} from={source.currencyCode} />}
    </PageSection>
  );
});

/** The price of a deposit in another currency, in the currency of the paying account. */
const Exchange = observer(({ amount, currency, from }: { amount: number | null; currency: string; from: string }) => {
  // Keeps one reading across renders. The `key` that `DepositFigures` sets contains both
  // currencies, so a change of either mounts a new `Exchange` and drops the old rate.
  const [rate] = useState(() => reading(fetchExchangeRate));
  return (
    <Box mt="md">
      <CallButton variant="default" onClick={() => rate.read(from, currency)}>
        {texts.calculateExchange}
      </CallButton>
      <div aria-live="polite">
        {rate.value && (
          <Rows
            rows={[
              { label: texts.exchangeRate, value: `1 ${currency} = ${numberText(rate.value)} ${from}` },
              { label: texts.exchangeAmount, value: amount && { amount: rate.value * amount, currency: from } },
            ]}
          />
        )}
      </div>
    </Box>
  );
});
