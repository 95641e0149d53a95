import { Anchor } from "@mantine/core";
import { type AnyHolding, fetchHoldings } from "@/components/account-aggregation/holdings";
import { counted } from "@/framework/base-models/formatters";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { Shown } from "@/framework/elements/api/display/value";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type HoldingType, worthOf } from "@/records/accounts";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

const { labels } = nls;

const types: HoldingType[] = ["CSA", "TRD", "RD", "LON", "CCA"];

const financialSummary = ({ dashboard }: ComponentParams) => {
  const currency = dashboard.appData.localCurrency;
  return viewModel({
    currency,
    holdings: reading(() => fetchHoldings(currency)),
    /** The type whose accounts are listed; the summary of all types without one. */
    type: null as HoldingType | null,
    turnCard(type: HoldingType | null) {
      this.type = type;
    },
  });
};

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

/** What the customer has here and elsewhere, by type of account; each type opens its accounts. */
export default screen(
  financialSummary,
  ({ holdings, type, turnCard, currency }) => (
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
          if (!all.length) return labels.noAccounts;
          if (type) return <AccountsOf label={labels[type]} holdings={all.filter((holding) => holding.type === type)} />;
          return (
            <>
              <CardGrid>
                {types.map((each) => {
                  const own = all.filter((holding) => holding.type === each);
                  return (
                    own.length > 0 && (
                      <Card
                        key={each}
                        title={labels[each]}
                        description={counted(labels.accounts, own.length)}
                        linkText={<Shown value={worthOf(own, currency)} />}
                        onClick={() => turnCard(each)}
                      />
                    )
                  );
                })}
              </CardGrid>
              {!all.some(({ bankName }) => bankName) && <Component name="dashboard-new-registered" family="account-aggregation" />}
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "holdings" },
);
