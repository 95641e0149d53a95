import type { ReactNode } from "react";
import type { Answer } from "@/base-models/request";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

interface Params<Data, T> {
  /** What is sent, with what the review says beyond it, or the approver's stored copy of the request. */
  data: Data;
  /** Sends just that, whatever the form says by then. */
  send?: () => Promise<T>;
  mode?: "approval";
}

/** Whoever reads a stored request learns under which number the bank has carried it out. */
interface Stored {
  transactionDetails?: { externalReferenceId?: string };
}

/**
 * The review of a form, which opens it with `{ data: …, send: () => … }`. An approver sees what was stored in the same review: there is no form
 * then, so what is shown stands in `data`. Whoever reads it once the bank has carried it out may find more by its number there.
 */
export const reviewScreen = <Data extends object, T extends Answer = Answer>(
  template: (data: Data, send: (() => Promise<T>) | undefined, doneAs?: string) => ReactNode,
): Screen<Params<Data, T>, Stored> =>
  screen(
    ({ params, rootModel }: ComponentParams<Params<Data, T>, Stored>) => ({
      ...params,
      doneAs: params.mode === "approval" ? rootModel.transactionDetails?.externalReferenceId : undefined,
    }),
    ({ data, send, doneAs }) => template(data, send, doneAs),
  );
