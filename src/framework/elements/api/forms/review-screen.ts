import type { ReactNode } from "react";
import type { Answer } from "@/base-models/request";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

interface Params<Data, T> {
  /** The request, with the additional data for its review. For an approver, the request as it was stored. */
  data: Data;
  /** Sends exactly this request, even if the form has changed since. */
  send?: () => Promise<T>;
  mode?: "approval";
}

/** The page that shows a stored request. The reference is the number under which the bank has carried it out. */
interface Stored {
  transactionDetails?: { externalReferenceId?: string };
}

/**
 * Creates the review of a form, which opens it with `{ data: …, send: () => … }`. An approver sees the stored request in the same review.
 * There is no form then, so `data` has to contain everything that is shown. `doneAs` is the number under which the bank has carried out a
 * stored request: the template can use it to read more. It's undefined before that.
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
