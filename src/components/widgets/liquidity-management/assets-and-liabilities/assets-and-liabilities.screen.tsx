/*
 * Compares what the accounts hold with what they owe, in a currency the user can change. Opening
 * the screen and changing the currency both lead to show(), which reads the positions for that
 * currency. The loaded positions are split by sign into two bars, while the net row totals the
 * unsplit amounts, so debts reduce it.
 */
import { reading } from "@/base-models/calls/reading";
import { localCurrency, totalIn } from "@/base-models/money";
import { fetchCurrencyList, fetchPositions } from "@/components/liquidity-management/positions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const assetsAndLiabilities = () =>
  viewModel({
    currency: localCurrency(),
    currencies: reading(fetchCurrencyList),
    positions: reading(fetchPositions),
    // Starts with the local currency, so that figures can appear before the user chooses anything.
    opened() {
      this.show();
    },
    // The field gets this method as a bare function, so its "this" has to stay bound to the model.
    // Without a currency no read is started.
    show() {
      if (this.currency) this.positions.read(this.currency);
    },
  });

/** The total assets and liabilities of the accounts, in one currency. */
export default screen(
  assetsAndLiabilities,
  (vm) => (
    <PageSection heading={nls.header}>
      <SelectField label={nls.currency} required placeholder={nls.select} options={vm.currencies} {...field(vm, "currency", vm.show)} />
      <Loaded reading={vm.positions}>
        {(positions) => {
          if (!positions.length) return <p>{nls.noData}</p>;
          // One position without a converted worth hides all totals, since a sum of the others
          // would look complete.
          if (positions.some(({ worth }) => !worth)) return <p>{nls.noRate}</p>;
          // The two checks above make both assertions valid here.
          const { currency } = positions[0]!.worth!;
          const amounts = positions.map(({ worth }) => worth!);
          // This also keeps unknown amounts, which are NaN, so that the total is unknown, too.
          const assets = amounts.filter(({ amount }) => !(amount < 0));
          // Debts are turned positive so that both bars can be compared by length: -250 becomes
          // 250.
          const owed = amounts.filter(({ amount }) => amount < 0).map(({ amount }) => ({ amount: -amount, currency }));
          return (
            <>
              <Bars
                label={nls.header}
                series={[{ key: "amount", label: currency }]}
                bars={[
                  { name: nls.assets, figures: { amount: { value: totalIn(currency, assets) } } },
                  { name: nls.liabilities, figures: { amount: { value: totalIn(currency, owed) } } },
                ]}
              />
              <Rows rows={[{ label: nls.netPositions, value: totalIn(currency, amounts) }]} />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "currencies" },
);
