/*
 * Shows what was entered for a new investment account, and creates the account when the user
 * confirms. The data comes from the `OpeningViewModel`, which `openingSections` turns into
 * sections; each has a button that calls `vm.edit` with its part. The confirmation then shows the
 * new account's number and three ways to go on.
 */
import { Button, Text } from "@mantine/core";
import { withLabel } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { childScreen } from "@/framework/screen";
import { createInvestmentAccount } from "../open-investment-account-train/model";
import { openingSections } from "../open-investment-account-train/rows";
import { nls as train } from "../open-investment-account-train/texts";
import type { OpeningViewModel } from "../open-investment-account-train/view-model";
import { nls } from "./texts";

/**
 * `rows` is empty because the sections are passed as children, where each can have its own button.
 * A section without rows still appears, with a note, so that its part can be filled in from here.
 * The buttons share one text, so their `aria-label` adds the heading to tell them apart.
 */
export default childScreen<OpeningViewModel>((vm) => (
  <Review
    transactionName={train.header}
    banner={nls.banner}
    rows={[]}
    onConfirm={() => createInvestmentAccount(vm.openInvestmentAccountData, vm.relationships.value)}
    messages={nls.opened}
    confirmation={({ investmentAccountDTO }) => ({
      confirmScreenDetails: [{ label: nls.accountNumber, value: investmentAccountDTO?.accountId, result: true }],
      actions: [
        { label: nls.purchase, opens: "purchase-mutual-fund-train" },
        { label: nls.another, opens: "open-investment-account-landing" },
        { label: nls.wealthOverview, enters: "mutual-funds" },
      ],
    })}
  >
    {openingSections(vm).map(({ part, heading, rows }) => (
      <PageSection
        key={part}
        heading={heading}
        aside={
          <Button variant="subtle" title={nls.editTitle} aria-label={withLabel(nls.edit, heading)} onClick={() => vm.edit(part)}>
            {nls.edit}
          </Button>
        }
      >
        {rows.length > 0 ? <RowSections rows={rows} /> : <Text c="dimmed">{nls.nothing}</Text>}
      </PageSection>
    ))}
  </Review>
));
