/*
 * Adds up the deposits of one banking kind. All deposits are read once, the kinds found among them
 * become the options, and the current kind filters the list for the count and the three totals.
 * Choosing another kind changes only that filter, so no new request is sent.
 */
import { Group, SegmentedControl } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { plural } from "@/base-models/formatters";
import { totalsOf, unknownAmount } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { type Banking, bankingOf, bankingsOf } from "@/records/accounts";
import { type DepositDetails, depositBalanceOf, fetchWholeDeposits } from "@/records/deposits";
import { nls } from "./texts";

/** The totals of all deposits of one kind: the investment, the current balance and the value at maturity. */
export default screen(
  () =>
    viewModel({
      deposits: reading(() => fetchWholeDeposits()),
      chosen: null as Banking | null,
    }),
  (vm) => (
    <PageSection heading={nls.title}>
      <Loaded reading={vm.deposits}>
        {(all) => {
          // With fewer than two options, the switch is left out, as there would be nothing to
          // choose.
          const kinds = optionsOf(nls.kinds, bankingsOf(all));
          // Until the user chooses, the first option applies. `chosen` stays null then, so the
          // default is worked out again from the deposits at each rendering.
          const kind = vm.chosen ?? kinds[0]?.value;
          const own = all.filter((one) => bankingOf(one) === kind);
          // Without a choice or an option there is nothing to add up, so a link for opening a
          // deposit is offered. The check also assures the switch below of a value.
          if (!kind)
            return (
              <>
                <p>{nls.none}</p>
                <ScreenButton variant="light" to="td-open">
                  {nls.open}
                </ScreenButton>
              </>
            );
          // A deposit that lacks the figure is passed on as an unknown amount in its own currency
          // and isn't dropped. Of two deposits, one without a maturity amount, `totalsOf` still
          // gets two entries.
          const totalOf = (figure: (one: DepositDetails) => Amount | undefined) =>
            totalsOf(own.map((one) => figure(one) ?? unknownAmount(one.currencyCode)));
          // The counts on the switch come from all deposits, while the line below it counts the
          // current kind alone. With 3 CON and 2 ISL deposits and CON chosen, the switch shows 3
          // and 2, and the line says 3 Accounts.
          return (
            <>
              {kinds.length > 1 && (
                <SegmentedControl
                  aria-label={nls.choose}
                  mb="md"
                  value={kind}
                  onChange={(value) => {
                    vm.chosen = value;
                  }}
                  data={kinds.map(({ value, label }) => ({
                    value,
                    label: (
                      <Group gap="xs" justify="center">
                        <strong className="count">{all.filter((one) => bankingOf(one) === value).length}</strong>
                        {label}
                      </Group>
                    ),
                  }))}
                />
              )}
              <p>{plural(nls.accounts, own.length)}</p>
              <Rows
                rows={[
                  { label: nls.investment, value: totalOf(({ principalAmount }) => principalAmount) },
                  { label: nls.currentBalance, value: totalOf(depositBalanceOf) },
                  { label: nls.maturity, value: totalOf(({ maturityAmount }) => maturityAmount) },
                ]}
              />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "deposits" },
);
