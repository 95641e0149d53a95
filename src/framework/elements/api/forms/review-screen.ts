import type { ReactNode } from "react";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

interface Params<Data> {
  /** What the flow sends, or the approver's stored copy of it. */
  data: Data;
  mode?: "approval";
}

/** Who reads a stored request learns under which number the bank has carried it out. */
interface Stored {
  transactionDetails?: { externalReferenceId?: string };
}

/**
 * The review of a flow, which opens it with `{ data: … }`. An approver sees what was stored in the same review: there is no flow then,
 * so what is shown stands in `data`. Whoever reads it once the bank has carried it out may find more by its number there.
 */
export const reviewScreen = <Data extends object, Flow extends object>(
  template: (data: Data, flow: Flow | undefined, doneAs?: string) => ReactNode,
): Screen<Params<Data>, Flow> =>
  screen(
    ({ params: { data, mode }, rootModel }: ComponentParams<Params<Data>, Flow>) => ({
      data,
      flow: mode === "approval" ? undefined : rootModel,
      doneAs: mode === "approval" ? (rootModel as Stored).transactionDetails?.externalReferenceId : undefined,
    }),
    ({ data, flow, doneAs }) => template(data, flow, doneAs),
  );
