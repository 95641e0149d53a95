import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { screen } from "@/framework/screen";
import { fetchLimits } from "../wallet";
import { nls } from "./texts";

/** The limits of the user's wallet, for its balance and for single payments. */
export default screen(
  () => ({ limits: reading(fetchLimits) }),
  ({ limits: found }) => (
    <PageSection heading={nls.heading}>
      <Loaded reading={found}>
        {({ total, debit, credit }) => (
          <Rows
            rows={[
              { label: nls.total, value: total },
              { label: nls.debit, value: debit },
              { label: nls.credit, value: credit },
            ]}
          />
        )}
      </Loaded>
    </PageSection>
  ),
  { heading: nls.heading, reads: "limits" },
);
