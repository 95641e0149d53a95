/*
 * Draws a customer's term deposits as rings and lets the user switch both the kind of deposit and
 * the figure that is compared. Opening the screen reads the conventional deposits, and choosing
 * another kind reads again. Choosing another figure only redraws the deposits already loaded. Each
 * figure's button also states its total over all those deposits, and the buttons disappear when
 * there are none.
 */
import { SegmentedControl } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { totalsOf, unknownAmount } from "@/base-models/money";
import { DepositRings } from "@/components/term-deposits/deposits-overview";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { textsOf } from "@/framework/elements/api/display/value";
import { screen, viewModel } from "@/framework/screen";
import { type DepositDetails, depositBalanceOf, fetchTermDepositsOf } from "@/records/deposits";
import { nls } from "./texts";

const { labels } = nls.accountDetails;

/**
 * Each function picks one amount from a deposit. Its key is also the stored selection and the key
 * of the label in the texts, so a new figure has to be added in both places. Where a deposit lacks
 * the amount, the totals count an unknown amount in the deposit's currency instead.
 */
const figures = {
  investment: ({ principalAmount }: DepositDetails) => principalAmount,
  balance: depositBalanceOf,
  maturity: ({ maturityAmount }: DepositDetails) => maturityAmount,
};

/** Shows the deposits of a kind, by the amount invested, the current balance or the maturity amount. */
export default screen(
  () =>
    viewModel({
      figure: "balance" as keyof typeof figures,
      kind: "CON" as "CON" | "ISL",
      deposits: reading(fetchTermDepositsOf),
      // Reads the initial kind. Nothing else triggers the first load.
      opened() {
        this.deposits.read(this.kind);
      },
    }),
  (vm) => (
    <PageSection heading={labels.header}>
      <SegmentedControl
        aria-label={labels.kind}
        mb="md"
        data={optionsOf(labels.kinds)}
        value={vm.kind}
        onChange={(kind) => {
          vm.kind = kind;
          // Setting the kind only moves the selection. Nothing observes it to load data, so the
          // read has to be started here too.
          vm.deposits.read(kind);
        }}
      />
      <Loaded reading={vm.deposits}>
        {(all) => (
          <>
            {all.length > 0 && (
              <SegmentedControl
                aria-label={labels.position}
                orientation="vertical"
                mb="md"
                data={optionsOf(labels.figures).map(({ value, label }) => ({
                  value,
                  label: format(label, {
                    amount: joinTexts(textsOf(totalsOf(all.map((one) => figures[value](one) ?? unknownAmount(one.currencyCode))))),
                  }),
                }))}
                value={vm.figure}
                onChange={(figure) => {
                  vm.figure = figure;
                }}
              />
            )}
            <DepositRings deposits={all} label={labels.deposits} figure={figures[vm.figure]} empty={labels.noData} />
          </>
        )}
      </Loaded>
    </PageSection>
  ),
);
