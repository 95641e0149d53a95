import { Button, Menu } from "@mantine/core";
import { sumOf } from "@/framework/base-models/money";
import { useDashboard } from "@/framework/component";
import type { Identifier } from "@/framework/dashboard-context";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Shown } from "@/framework/elements/api/display/value";
import type { InvestmentSummary } from "@/records/mutual-funds";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "../investment-details.texts";
import { Trend } from "../trend";

const texts = nls.accountsOverview;
const reports = ["capital-gain-reports", "dividend-reports"] as const;

/** The headline figures of an account, with what has changed since the day before. */
export function AccountsOverview({ summary, investmentAccount }: { summary: InvestmentSummary; investmentAccount: Identifier }) {
  const dashboard = useDashboard();
  const { profLossChange, irrChange, unrealizedGainLoss, realizedGainLoss } = summary;
  const { currency } = unrealizedGainLoss;
  const gain = { amount: sumOf([unrealizedGainLoss.amount, realizedGainLoss.amount], currency), currency };
  return (
    <PageSection
      heading={texts.header}
      aside={
        <Menu position="bottom-end">
          <Menu.Target>
            <Button variant="subtle">{texts.reports}</Button>
          </Menu.Target>
          <Menu.Dropdown>
            {reports.map((report) => (
              <Menu.Item key={report} onClick={() => dashboard.loadNamed(report, { investmentAccount })}>
                {menu.menu.groups[report]}
              </Menu.Item>
            ))}
          </Menu.Dropdown>
        </Menu>
      }
    >
      <Rows
        rows={[
          { label: texts.currentValue, value: summary.marketValue },
          { label: texts.investedValue, value: summary.amountInvested },
          {
            label: texts.profitLoss,
            value: (
              <>
                <Shown value={gain} /> {!!profLossChange.amount && <Trend up={profLossChange.amount > 0}>{profLossChange.amount} *</Trend>}
              </>
            ),
          },
          {
            label: texts.returnRate,
            value: (
              <>
                {summary.irr} {!!irrChange && <Trend up={irrChange > 0}>{`${irrChange}% *`}</Trend>}
              </>
            ),
          },
          { label: texts.realised, value: realizedGainLoss },
          { label: texts.dividends, value: summary.dividend },
          { label: texts.sips, value: summary.noOfSips },
        ]}
      />
    </PageSection>
  );
}
