import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Tracked } from "../tracked";
import { fetchFees } from "./model";
import { nls } from "./texts";

/** The bank's fees for an application. */
export default screen(
  ({ rootModel: tracked }: ComponentParams<object, Tracked>) => ({ charged: reading(() => fetchFees(tracked)) }),
  ({ charged }) => (
    <Loaded reading={charged}>
      {({ fees, totals }) =>
        totals?.length ? (
          <Rows
            rows={[
              ...fees.map(({ type, amount }) => ({ label: type, value: amount })),
              ...(totals ?? []).map((value) => ({ label: nls.atotal, value })),
            ]}
          />
        ) : (
          <p>{nls.noApplicationFees}</p>
        )
      }
    </Loaded>
  ),
  { reads: "charged" },
);
