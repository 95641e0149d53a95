/*
 * Draws the largest sweeps within one currency as bars, one for each sweep that has an outgoing
 * amount. The shared model supplies the currencies, the chosen currency and the sweeps, and its
 * show() runs when the field changes. The heading is formatted from the same model, so it names
 * the chosen currency.
 */
import { format, formatDate } from "@/base-models/formatters";
import { largestSweeps } from "@/components/liquidity-management/largest-sweeps";
import { outOf } from "@/components/liquidity-management/sweeps";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The largest sweeps between accounts of one currency. */
export default screen(
  largestSweeps(false),
  (vm) => (
    <PageSection heading={format(nls.header, vm)}>
      <SelectField label={nls.currency} required options={vm.currencies} {...field(vm, "currency", vm.show)} />
      <Loaded reading={vm.sweeps}>
        {(sweeps) =>
          sweeps.length ? (
            <Bars
              label={nls.label}
              series={[{ key: "sweeps", label: nls.sweeps }]}
              bars={sweeps.flatMap((sweep) => {
                // Can be missing, which decides below whether the sweep gets a bar.
                const value = outOf(sweep);
                // The date distinguishes several sweeps of the same structure.
                const { structureDescription: structure, paymentInititatedTimestamp } = sweep;
                const name = format(nls.sweep, { structure, date: formatDate(paymentInititatedTimestamp) });
                // The empty array makes flatMap leave the sweep out: three sweeps, one of them
                // without an amount, give two bars.
                return value ? { name, figures: { sweeps: { value } } } : [];
              })}
            />
          ) : (
            <EmptyState title={nls.noData} text={nls.noDataText} />
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "currencies" },
);
