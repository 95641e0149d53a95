/*
 * Shows an account's summary figures in a section, with a menu that opens reports for the same
 * account. The menu contains only the reports that `canOpen` admits, and choosing one loads it
 * with the account as its parameter.
 */
import { Button, Menu } from "@mantine/core";
import type { Identifier } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { InvestmentSummary } from "@/records/mutual-funds";
import { nls as menu } from "@/resources/nls/menu";
import { nls } from "../investment-details.texts";
import { SummaryFigures } from "../summary-figures";

const texts = nls.accountsOverview;
/**
 * Each name is used three times: for the check with `canOpen`, as the component to load, and as
 * the key of its label in the menu texts. A report added here therefore needs an entry among the
 * menu's groups.
 */
const reports = ["capital-gain-reports", "dividend-reports"] as const;

/** The headline figures of an account. */
export function AccountsOverview({ summary, investmentAccount }: { summary: InvestmentSummary; investmentAccount: Identifier }) {
  const dashboard = useDashboard();
  return (
    <PageSection
      heading={texts.header}
      aside={
        <Menu position="bottom-end">
          <Menu.Target>
            <Button variant="subtle">{texts.reports}</Button>
          </Menu.Target>
          <Menu.Dropdown>
            {reports
              .filter((report) => canOpen(report))
              .map((report) => (
                <Menu.Item key={report} onClick={() => dashboard.loadComponent(report, { investmentAccount })}>
                  {menu.menu.groups[report]}
                </Menu.Item>
              ))}
          </Menu.Dropdown>
        </Menu>
      }
    >
      <SummaryFigures {...summary} />
    </PageSection>
  );
}
