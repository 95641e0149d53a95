import { Group, SegmentedControl } from "@mantine/core";
import { DepositRings } from "@/components/term-deposits/deposits-overview";
import { reading } from "@/framework/elements/api/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { type DepositDetails, fetchTermDepositsOf } from "@/records/deposits";
import { nls } from "./texts";

const { labels } = nls.accountDetails;

const figures = {
  investment: ({ principalAmount }: DepositDetails) => principalAmount,
  balance: ({ currentBalance }: DepositDetails) => currentBalance,
  maturity: ({ maturityAmount }: DepositDetails) => maturityAmount,
};

/** What the deposits of a kind were opened with, hold, or grow to. */
export default screen(
  () =>
    viewModel({
      figure: "balance" as keyof typeof figures,
      kind: "CON" as "CON" | "ISL",
      deposits: reading(fetchTermDepositsOf),
      opened() {
        this.deposits.read(this.kind);
      },
    }),
  (vm) => (
    <PageSection heading={labels.header}>
      <Group mb="md">
        <SegmentedControl
          aria-label={labels.kind}
          data={optionsOf(labels.kinds)}
          value={vm.kind}
          onChange={(kind) => {
            vm.kind = kind;
            vm.deposits.read(kind);
          }}
        />
        <SegmentedControl
          aria-label={labels.position}
          data={optionsOf(labels.figures)}
          value={vm.figure}
          onChange={(figure) => {
            vm.figure = figure;
          }}
        />
      </Group>
      <DepositRings deposits={vm.deposits} label={labels.figures[vm.figure]} figure={figures[vm.figure]} empty={labels.noData} />
    </PageSection>
  ),
);
