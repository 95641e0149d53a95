import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { Arriving } from "@/framework/component";
import { ValidationTracker } from "./validation-tracker";

export const Tracker = createContext<ValidationTracker | null>(null);

/** The names of fields that somebody else than the form wants filled in. */
export const Demanded = createContext<readonly string[]>([]);

/** Of fields that have to be filled in elsewhere, but not here. */
export const Spared = createContext(false);

/** Runs what a field chooses by itself, since nothing else can be chosen. A form can tell it from its user's entries by that. */
export const Choosing = createContext((choose: () => void): void => choose());

/** Has the form wait with its check as long as something is on its way without which a field can't tell whether it's right. */
export function useReportLoading(isArriving: boolean): void {
  const arriving = useContext(Arriving);
  useLayoutEffect(() => (isArriving ? arriving?.() : undefined), [isArriving, arriving]);
}

interface Props {
  /** Where a view model checks the fields itself, with `showComponentValidationErrors`. */
  tracker?: ValidationTracker;
  children: ReactNode;
}

/** Fields that are checked together, apart from those around them. */
export function ValidationGroup({ tracker, children }: Props) {
  const [own] = useState(() => new ValidationTracker());
  const fields = tracker ?? own;
  useLayoutEffect(() => fields.show(), [fields]);
  return (
    <Tracker value={fields}>
      <Arriving value={fields.await}>{children}</Arriving>
    </Tracker>
  );
}
