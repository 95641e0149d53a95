/*
 * Shows the customer's accounts as a card with two sides: a summary by type, and the accounts of
 * one type. `turnCard` sets `type`, which decides the side, and the link on the back sets it to
 * null again. Both sides filter the same reading, so turning the card fetches nothing new. `Side`
 * takes care of the focus after a turn.
 */
import { Anchor } from "@mantine/core";
import { type ReactNode, useEffect, useRef } from "react";
import { reading } from "@/base-models/calls/reading";
import { plural } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { type AnyHolding, fetchAggregatedHoldings } from "@/components/account-aggregation/holdings";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { screen, viewModel } from "@/framework/screen";
import { type HoldingType, netWorthOf } from "@/records/accounts";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./external-financial-summary.module.css";
import { nls } from "./texts";

const { labels } = nls;
/**
 * The wider type allows a lookup by any holding type, and gives undefined for those without a
 * text.
 */
const subHeaders: Partial<Record<HoldingType, string>> = nls.subHeaders;

/**
 * Decides the order of the cards, and which types the summary shows at all.
 */
const types: HoldingType[] = ["CSA", "TRD", "RD", "LON", "CCA"];

const financialSummary = () => {
  const currency = localCurrency();
  return viewModel({
    currency,
    holdings: reading(() => fetchAggregatedHoldings(currency)),
    /** The type whose accounts are listed. Null for the summary of all types. */
    type: null as HoldingType | null,
    turned: false,
    // The screen takes this method out of the view model and calls it on its own, so it depends on
    // `viewModel` to bind `this`.
    turnCard(type: HoldingType | null) {
      // Stays true from the first turn on. `type` couldn't replace it, as it is null both at the
      // start and after going back.
      this.turned = true;
      this.type = type;
    },
  });
};

/**
 * The front or the back of the card. When the user turns the card, its heading gets the focus, so that keyboards and screen readers
 * continue there.
 */
function Side({ turned, children }: { turned: boolean; children: ReactNode }) {
  const side = useRef<HTMLDivElement>(null);
  // The screen uses `type` as the key of `Side`, so each turn mounts a new one and runs this
  // effect again. Without the key, `turned` would change only once, and later turns wouldn't move
  // the focus.
  useEffect(() => {
    // False at first display, so the widget doesn't take the focus when the dashboard opens.
    const heading = turned && side.current?.querySelector("h2");
    if (!heading) return;
    // A heading can get the focus only with a tabindex, and -1 keeps it out of the tab order.
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  }, [turned]);
  return (
    <div ref={side} className={turned ? styles.turned : undefined}>
      {children}
    </div>
  );
}

/**
 * A holding without a `bankName` is one at this bank, so the bank's own name is filled in.
 */
const AccountsOf = ({ label, holdings }: { label: string; holdings: AnyHolding[] }) => (
  <Table
    label={label}
    rows={holdings}
    columns={[
      { key: "name", label: labels.myAccounts },
      { key: "id", label: labels.accountNo },
      { key: "bankName", label: labels.bank, value: ({ bankName }) => bankName ?? labels.myBankName },
      { key: "balance", label: labels.netBalance },
    ]}
  />
);

/** The customer's accounts at this bank and others, by type. Each type opens the list of its accounts. */
export default screen(
  financialSummary,
  ({ holdings, type, turned, turnCard, currency }) => (
    <Side key={type} turned={turned}>
      <PageSection
        heading={type ? labels[type] : labels.myAccounts}
        aside={
          type && (
            <Anchor component="button" type="button" size="sm" onClick={() => turnCard(null)}>
              {generic.common.back}
            </Anchor>
          )
        }
      >
        <Loaded reading={holdings}>
          {(all) => {
            // Comes before the check of `type`, so without holdings there are neither cards nor a
            // table.
            if (!all.length) return labels.noAccounts;
            if (type) return <AccountsOf label={labels[type]} holdings={all.filter((holding) => holding.type === type)} />;
            return (
              <>
                <CardGrid>
                  {types.map((each) => {
                    const own = all.filter((holding) => holding.type === each);
                    // A type without accounts gets a card that can't be pressed, if there is a
                    // text for it. So missing loans show an offer, while missing recurring
                    // deposits show nothing.
                    if (!own.length) return subHeaders[each] && <Card key={each} title={labels[each]} description={subHeaders[each]} />;
                    return (
                      <Card
                        key={each}
                        title={labels[each]}
                        description={plural(labels.accounts, own.length)}
                        linkText={<FormattedValue value={netWorthOf(own, currency)} />}
                        onClick={() => turnCard(each)}
                      />
                    );
                  })}
                </CardGrid>
                {!all.some(({ bankName }) => bankName) && <Component name="dashboard-new-registered" family="account-aggregation" />}
              </>
            );
          }}
        </Loaded>
      </PageSection>
    </Side>
  ),
  { reads: "holdings" },
);
