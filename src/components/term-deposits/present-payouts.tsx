/*
 * Reads the payouts a deposit has now and shows them in a section of their own, or shows no
 * section if there are none. `PresentPayouts` passes its properties on to `Present` and uses the
 * deposit's number as the key.
 */
import { observer } from "mobx-react-lite";
import type { Identifier } from "@/base-models/values";
import { nls } from "@/components/recurring-deposit/rd-amend/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { fetchPayouts } from "@/records/deposits";
import { knownPayoutRows } from "./payouts";

interface Props {
  id: Identifier;
  module?: string;
}

/** Shows the current payouts in a form that changes them, and in its review. The new instruction replaces all of them. */
export const PresentPayouts = (props: Props) => <Present key={props.id.value} {...props} />;

const Present = observer(({ id, module }: Props) => {
  // Uses the `id` and `module` of this component. The key gives another deposit a new component,
  // and so a reading of its own. A change of `module` alone doesn't do that.
  const payouts = useReading(() => fetchPayouts(id.value, module));
  return (
    <Loaded reading={payouts}>
      {(known) =>
        known.length > 0 && (
          <PageSection heading={nls.present}>
            <RowSections rows={knownPayoutRows(known, nls.accountNumber, module)} />
          </PageSection>
        )
      }
    </Loaded>
  );
});
