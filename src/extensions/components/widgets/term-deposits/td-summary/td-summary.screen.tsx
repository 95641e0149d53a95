/*
 * Lists term deposits in a table, five to a page, for either the conventional or the Islamic kind.
 * The selected kind drives three things: which deposits are kept, whether the rate column speaks
 * of interest or profit, and what the download contains. The actions of each row come from the
 * texts, whose keys are screen names, and are narrowed to those the deposit may use. A click on a
 * row opens its details only if that page can be opened.
 */
import { SegmentedControl } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { canUseScreen } from "@/components/accounts/account-pages";
import { detailsPage } from "@/components/term-deposits/follow-ups";
import { downloadAccounts } from "@/components/term-deposits/td-details/model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen, viewModel } from "@/framework/screen";
import { type Banking, bankingOf } from "@/records/accounts";
import { fetchListedDeposits } from "@/records/deposits";
import { nls } from "./texts";

const { depositsSummary: texts, accountSummary } = nls;

/** Lists all term deposits of a kind, with the actions that are possible for each. */
export default screen(
  () =>
    viewModel({
      kind: "CON" as "CON" | "ISL",
      deposits: reading(async (kind: Banking) => (await fetchListedDeposits()).filter((deposit) => bankingOf(deposit) === kind)),
      // Loads the initial kind, since the table shows whatever this reading holds.
      opened() {
        this.deposits.read(this.kind);
      },
    }),
  (vm, dashboard) => (
    <PageSection
      heading={texts.title}
      aside={
        <CallButton variant="subtle" onClick={() => downloadAccounts(vm.kind)}>
          {texts.download}
        </CallButton>
      }
    >
      <SegmentedControl
        aria-label={accountSummary.kind}
        data={optionsOf(accountSummary.kinds)}
        value={vm.kind}
        onChange={(kind) => {
          vm.kind = kind;
          // The service returns deposits of both kinds and the filter runs here, so every switch
          // fetches the full list again. The kind is passed along because the reading doesn't
          // observe the selection.
          vm.deposits.read(kind);
        }}
      />
      <Table
        label={texts.title}
        rows={vm.deposits}
        columns={[
          { key: "id", label: texts.accountNumber },
          { key: "currentPrincipalAmount", label: texts.principal },
          { key: "interestRate", label: texts.rate[vm.kind], percentage: true },
          { key: "maturityDate", label: texts.maturityDate },
          { key: "maturityAmount", label: texts.maturityBalance },
        ]}
        empty={accountSummary.noAccounts}
        onOpen={canOpen(detailsPage()) ? ({ id }) => dashboard.loadComponent(detailsPage(), { id }) : undefined}
        actions={(deposit) =>
          Object.entries(nls.actions)
            .filter(([name]) => canUseScreen(deposit, name))
            .map(([name, label]) => {
              // The details may live under another name, which detailsPage supplies, while every
              // other action opens the screen it is named after. Permission was checked above with
              // the original key, so "td-details" must stay the key in the texts.
              const opens = name === "td-details" ? detailsPage() : name;
              return { label, opens, onClick: () => dashboard.loadNamed(opens, { id: deposit.id }) };
            })
        }
        pageSize={5}
      />
    </PageSection>
  ),
);
