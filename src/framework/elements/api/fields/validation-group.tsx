import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from "react";
import { Arriving } from "@/framework/component";
import { ValidationTracker } from "./validation-tracker";

export const Tracker = createContext<ValidationTracker | null>(null);

/** Names of fields that have to be filled in besides those that the form itself requires, e.g. because the bank wants them. */
export const Demanded = createContext<readonly string[]>([]);

/** True for fields that are required elsewhere, but optional here. */
export const Spared = createContext(false);

/**
 * Runs a change that a field makes by itself, e.g. because there is only one option. A form can replace this function to distinguish such
 * changes from the user's entries.
 */
export const Choosing = createContext((choose: () => void): void => choose());

/** Makes the form delay its check while something is loading that a field needs to be checked. */
export function useReportLoading(isArriving: boolean): void {
  const arriving = useContext(Arriving);
  useLayoutEffect(() => (isArriving ? arriving?.() : undefined), [isArriving, arriving]);
}

interface Props {
  /** The tracker, if other code checks the fields, e.g. with `showComponentValidationErrors`. */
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
