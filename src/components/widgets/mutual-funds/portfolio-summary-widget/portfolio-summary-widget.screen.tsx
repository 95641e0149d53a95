import { Button, Group, Text } from "@mantine/core";
import { SummaryFigures } from "@/components/mutual-funds/summary-figures";
import { format, formatDate } from "@/framework/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchInvestmentSummary } from "../model";
import { nls } from "./texts";

const links = [
  [nls.details, "investment-details-dashboard"],
  [nls.reports, "transaction-reports"],
  [nls.openAnother, "open-investment-account-landing"],
] as const;

/** What all accounts together have cost and brought. */
export default screen(
  () => ({ summary: reading(() => fetchInvestmentSummary("portfolio-summary")) }),
  ({ summary }, dashboard) => (
    <PageSection heading={nls.heading}>
      <Loaded reading={summary}>
        {(found) => (
          <>
            <Text size="sm">{nls.consolidated}</Text>
            <SummaryFigures {...found} />
            <Text size="sm">{nls.change}</Text>
            <Text size="sm">{format(nls.asOn, { asOnDate: formatDate(found.asOnDate) })}</Text>
          </>
        )}
      </Loaded>
      <Group mt="md">
        {links.map(([label, component]) => (
          <Button key={component} variant="default" onClick={() => dashboard.loadComponent(component)}>
            {label}
          </Button>
        ))}
      </Group>
    </PageSection>
  ),
  { reads: "summary" },
);
