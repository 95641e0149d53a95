import type { ReactNode } from "react";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

interface Params<Data> {
  /** What the flow sends, or the approver's stored copy of it. */
  data: Data;
  mode?: "approval";
}

/** Who reads a stored request learns what has become of it. */
interface Stored {
  transactionDetails?: { processingDetails?: { status?: string } };
}

/**
 * The review of a flow, which opens it with `{ data: … }`. An approver sees what was stored in the same review: there is no flow then,
 * so what is shown stands in `data`. Whoever reads it once the bank has carried it out may find more there.
 */
export const reviewScreen = <Data extends object, Flow extends object>(
  template: (data: Data, flow: Flow | undefined, isProcessed: boolean) => ReactNode,
): Screen<Params<Data>, Flow> =>
  screen(
    ({ params: { data, mode }, rootModel }: ComponentParams<Params<Data>, Flow>) => ({
      data,
      flow: mode === "approval" ? undefined : rootModel,
      isProcessed: mode === "approval" && (rootModel as Stored).transactionDetails?.processingDetails?.status === "S",
    }),
    ({ data, flow, isProcessed }) => template(data, flow, isProcessed),
  );
