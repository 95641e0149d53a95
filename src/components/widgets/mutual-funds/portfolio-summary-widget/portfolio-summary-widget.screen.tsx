/*
 * Shows the consolidated figures of the customer's investments with links to related screens, or
 * an invitation if there is no account. `fetchPortfolio` joins the figures and the answer to
 * whether accounts exist into one value, so the screen depends on a single reading. While that
 * value is missing, the normal layout with its links is shown.
 */
import { Group, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, formatDate } from "@/base-models/formatters";
import { nls as opening } from "@/components/mutual-funds/open-investment-account-landing/texts";
import { SummaryFigures } from "@/components/mutual-funds/summary-figures";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { fetchInvestmentAccounts } from "@/records/mutual-funds";
import { fetchInvestmentSummary } from "../model";
import { nls } from "./texts";

/**
 * Pairs of a label and the name of the screen that its button opens, in the order of the buttons.
 */
const links = [
  [nls.details, "investment-details-dashboard"],
  [nls.reports, "transaction-reports"],
  [nls.openAnother, "open-investment-account-landing"],
] as const;

async function fetchPortfolio() {
  // Both calls run at the same time. The summary is required, so its failure fails the whole
  // reading, while the accounts only decide about the invitation and go through `unlessLate`.
  const [summary, accounts] = await Promise.all([fetchInvestmentSummary("portfolio-summary"), unlessLate(fetchInvestmentAccounts)]);
  // Only an empty list counts as having no account. If the list is undefined, `none` is false and
  // the figures are shown, so a customer with accounts isn't invited by mistake.
  return { ...summary, none: accounts?.length === 0 };
}

/** The total cost and value of all investment accounts. Customers without one are invited to open one. */
export default screen(
  () => ({ summary: reading(fetchPortfolio) }),
  ({ summary }) =>
    summary.value?.none ? (
      <PageSection heading={nls.heading}>
        <p>{opening.offer}</p>
        <p>{opening.online}</p>
        <ScreenButton to="open-investment-account-landing">{opening.open}</ScreenButton>
      </PageSection>
    ) : (
      <PageSection heading={nls.heading}>
        <Loaded reading={summary}>
          {(found) => (
            <>
              <Text size="sm">{nls.consolidated}</Text>
              <SummaryFigures {...found} />
              <Text size="sm">{nls.change}</Text>
              {found.asOnDate && <Text size="sm">{format(nls.asOn, { asOnDate: formatDate(found.asOnDate) })}</Text>}
            </>
          )}
        </Loaded>
        <Group mt="md">
          {links.map(([label, component]) => (
            <ScreenButton key={component} variant="default" to={component}>
              {label}
            </ScreenButton>
          ))}
        </Group>
      </PageSection>
    ),
  { reads: "summary" },
);
