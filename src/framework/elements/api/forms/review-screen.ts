import type { ReactNode } from "react";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

interface Params<Data> {
  /** What the flow sends, or the approver's stored copy of it. */
  data: Data;
  mode?: "approval";
}

/**
 * The review of a flow, which opens it with `{ data: … }`. An approver sees what was stored in the same review: there is no flow then,
 * so what is shown stands in `data`.
 */
export const reviewScreen = <Data extends object, Flow extends object>(
  template: (data: Data, flow: Flow | undefined) => ReactNode,
): Screen<Params<Data>, Flow> =>
  screen(
    ({ params: { data, mode }, rootModel }: ComponentParams<Params<Data>, Flow>) => ({
      data,
      flow: mode === "approval" ? undefined : rootModel,
    }),
    ({ data, flow }) => template(data, flow),
  );
