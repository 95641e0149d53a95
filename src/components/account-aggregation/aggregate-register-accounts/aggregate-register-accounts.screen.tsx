/*
 * Shows a bank's accounts and lets the customer link or delink each of them. It is reached in two
 * ways: from the list of banks with a `bankCode`, or from the other bank with a `code` and
 * `state`, which the view model exchanges for a registration while reading the accounts. If that
 * yields null, a message about the failed request replaces the table. The section with the next
 * steps is outside `Loaded`, so it doesn't depend on the result.
 */
import { Button, Group } from "@mantine/core";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { fromAddress, screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as list } from "../aggregate-accounts-list.texts";
import { nls } from "./texts";
import { bankTypeOf, registerAccounts } from "./view-model";

const { labels } = nls;
/**
 * The titles of both banners, for success and failure, come from the texts shared with the
 * confirmation screen.
 */
const { confirm } = confirmTexts;

/** The customer's accounts at another bank. Those that are linked are shown together with the customer's own accounts. */
const opened = screen(
  registerAccounts,
  (vm, dashboard) => (
    <>
      <Loaded reading={vm.accounts}>
        {(accounts) =>
          accounts ? (
            <>
              {vm.justRegistered && <OutcomeBanner title={confirm.confirmText}>{labels.regAccount}</OutcomeBanner>}
              <PageSection heading={labels.accountSummary}>
                <Table
                  label={labels.accountSummary}
                  rows={accounts}
                  empty={list.labels.noData}
                  columns={[
                    { key: "id", label: labels.accountNo },
                    { key: "type", label: labels.accountType, value: bankTypeOf },
                    { key: "availableBalance", label: labels.availableBalance },
                  ]}
                  actions={(account) => [
                    account.linked
                      ? {
                          label: list.labels.deLinkButton,
                          heading: list.labels.delinkAccount,
                          question: list.labels.confirmMessage,
                          yes: list.labels.confirmButton,
                          no: list.labels.cancelButton,
                          // Delinking asks first, while linking happens at once. Both go through
                          // `vm.link`, which saves the flag and then reads the accounts again, so
                          // the row changes to the opposite action.
                          onClick: () => vm.link(account, false),
                        }
                      : { label: list.labels.linkButton, onClick: () => vm.link(account, true) },
                  ]}
                />
              </PageSection>
            </>
          ) : (
            <OutcomeBanner outcome="failed" title={confirm.errorText}>
              {labels.unknownRequest}
            </OutcomeBanner>
          )
        }
      </Loaded>
      <PageSection heading={labels.next}>
        <Group>
          <ScreenButton to="aggregate-accounts-list">{labels.linkAccount}</ScreenButton>
          <Button variant="default" onClick={() => dashboard.switchModule("home")}>
            {labels.backtoDashboard}
          </Button>
        </Group>
      </PageSection>
    </>
  ),
  { heading: nls.heading.registerAccount, reads: "accounts" },
);

/**
 * Both patterns require at least one character. An empty `code` would be of no use, since the view
 * model registers a bank only if there is one.
 */
export default fromAddress({ code: /.+/, state: /.+/ }, opened);
