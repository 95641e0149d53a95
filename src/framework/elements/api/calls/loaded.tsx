import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useId, useLayoutEffect, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { EmptyState } from "../display/empty-state";
import { Tracker, useReportLoading } from "../fields/validation-group";
import { Failed, type FailedProps } from "./failed";
import { LoadingMark } from "./loading-mark";

type Read<T> = Pick<Reading<T>, "value" | "failed" | "retry"> & Partial<Pick<Reading<T>, "partial" | "late" | "busy" | "refused">>;

interface Props<T> {
  reading: Read<T>;
  /** Shows what was read. */
  children: (value: T) => ReactNode;
  /** Shown instead of an empty list. */
  empty?: string;
  /**
   * Shown until the value is there. With `null`, there is no placeholder, and a page that is still loading shows nothing below until then.
   */
  placeholder?: ReactNode;
  /**
   * True if the surrounding form can't be sent without the value. The form then waits while it's loading, and leads to the error if it
   * couldn't be read.
   */
  needed?: boolean;
}

/** Reads the data around an action again. The bank may have refused the action because another user has changed that data. */
export const Anew = createContext<(() => void) | undefined>(undefined);

/** Shows the value of a reading, or that it failed. If only a part is missing, shows both. */
export const Loaded = observer(<T,>({ reading, children, empty, placeholder = <Skeleton h="6rem" />, needed }: Props<T>) => {
  const { value, busy, partial } = reading;
  let { failed } = reading;
  let content: ReactNode;
  if (value !== undefined && (!failed || partial))
    try {
      content = empty && Array.isArray(value) && !value.length ? <EmptyState title={empty} /> : children(value);
    } catch (error) {
      console.error(error); // the response lacks something that is shown here
      failed = true;
    }
  const Failure = needed ? Lacking : Failed;
  // Each element keeps its position, so that the content keeps its state while it's read again.
  return (
    <>
      {needed && (busy ? <Awaited /> : !failed && value === undefined && <PreventSubmit />)}
      {failed ? (
        <Failure onRetry={reading.retry} refused={reading.refused} isLate={reading.late} />
      ) : (
        value === undefined && (placeholder ?? <LoadingMark />)
      )}
      <Anew value={reading.retry}>{content}</Anew>
    </>
  );
}) as <T>(props: Props<T>) => ReactNode;

function Awaited(): ReactNode {
  useReportLoading(true);
  return null;
}

/** Removes the main button of the surrounding form, as no entry would make it possible to send the form. */
export function HideSubmit(): ReactNode {
  const form = useContext(Tracker);
  useLayoutEffect(() => form?.close(), [form]);
  return <PreventSubmit />;
}

/** Disables the main button of the surrounding form, as the user has to choose or agree to something first. */
export function DisableSubmit(): ReactNode {
  const form = useContext(Tracker);
  useLayoutEffect(() => form?.block(), [form]);
  return null;
}

/**
 * Shows that data which the surrounding form needs couldn't be read. If the user tries to send the form, they are led here and can try
 * again.
 */
function Lacking(props: Pick<FailedProps, "onRetry" | "refused" | "isLate">): ReactNode {
  const form = useContext(Tracker);
  const id = useId();
  const [isMissed, setMissed] = useState(false);
  useLayoutEffect(() => {
    const check = () => {
      setMissed(true);
      return false;
    };
    return form?.add({ id, check, clear: () => setMissed(false) });
  }, [form, id]);
  return <Failed id={id} isMissed={isMissed} {...props} />;
}

/** Prevents the surrounding form from being sent. Something else in the form says why. */
export function PreventSubmit(): ReactNode {
  const form = useContext(Tracker);
  const id = useId();
  useLayoutEffect(() => form?.add({ id, check: () => false, clear() {} }), [form, id]);
  return null;
}
