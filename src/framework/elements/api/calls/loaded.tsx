import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useId, useLayoutEffect, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { EmptyState } from "../display/empty-state";
import { Tracker, useReportLoading } from "../fields/validation-group";
import { Failed, type FailedProps } from "./failed";
import { LoadingMark } from "./loading-mark";

type Read<T> = Pick<Reading<T>, "value" | "failed" | "retry"> & Partial<Pick<Reading<T>, "partial" | "busy" | "refused">>;

interface Props<T> {
  reading: Read<T>;
  /** Shows what was read. */
  children: (value: T) => ReactNode;
  /** Said in its place where it is a list without entries. */
  empty?: string;
  /** Stands in its place until then; with `null` nothing does, and a page that is on its way goes on below it only afterwards. */
  placeholder?: ReactNode;
  /** The form around it isn't sent before: it waits for what is on its way, and leads to what couldn't be read. */
  needed?: boolean;
}

/** Reads anew what is shown around an action: the bank may refuse that since somebody else has changed it. */
export const Anew = createContext<(() => void) | undefined>(undefined);

/** Shows what a reading brings, or that it failed; both where only some of it is missing. */
export const Loaded = observer(<T,>({ reading, children, empty, placeholder = <Skeleton h="6rem" />, needed }: Props<T>) => {
  const { value, busy, partial } = reading;
  let { failed } = reading;
  let content: ReactNode;
  if (value !== undefined && (!failed || partial))
    try {
      content = empty && Array.isArray(value) && !value.length ? <EmptyState title={empty} /> : children(value);
    } catch (error) {
      console.error(error); // the bank has left out what is shown of it
      failed = true;
    }
  const Failure = needed ? Lacking : Failed;
  // Each has its place, so that what is shown stays as it is while it's read anew.
  return (
    <>
      {needed && (busy ? <Awaited /> : !failed && value === undefined && <PreventSubmit />)}
      {failed ? <Failure onRetry={reading.retry} refused={reading.refused} /> : value === undefined && (placeholder ?? <LoadingMark />)}
      <Anew value={reading.retry}>{content}</Anew>
    </>
  );
}) as <T>(props: Props<T>) => ReactNode;

function Awaited(): ReactNode {
  useReportLoading(true);
  return null;
}

/** The form around it can't be sent, whatever is entered: it has no button for it. */
export function HideSubmit(): ReactNode {
  const form = useContext(Tracker);
  useLayoutEffect(() => form?.close(), [form]);
  return <PreventSubmit />;
}

/** Something is to be chosen or agreed to first: until then the main button of the form around it can't be pressed. */
export function DisableSubmit(): ReactNode {
  const form = useContext(Tracker);
  useLayoutEffect(() => form?.block(), [form]);
  return null;
}

/** The form around it can't be sent without what couldn't be read. Whoever tries to is led to where he can ask for it again. */
function Lacking(props: Pick<FailedProps, "onRetry" | "refused">): ReactNode {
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

/** The form around it can't be sent yet, which something else in it explains. */
export function PreventSubmit(): ReactNode {
  const form = useContext(Tracker);
  const id = useId();
  useLayoutEffect(() => form?.add({ id, check: () => false, clear() {} }), [form, id]);
  return null;
}
