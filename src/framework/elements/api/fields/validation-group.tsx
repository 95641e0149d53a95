import { createContext, type ReactNode, useState } from "react";
import { Arriving } from "@/framework/component";
import { ValidationTracker } from "./validation-tracker";

export const Tracker = createContext<ValidationTracker | null>(null);

/** The names of fields that somebody else than the form wants filled in. */
export const Demanded = createContext<readonly string[]>([]);

/** Of fields that have to be filled in elsewhere, but not here. */
export const Spared = createContext(false);

interface Props {
  /** Where a view model checks the fields itself, with `showComponentValidationErrors`. */
  tracker?: ValidationTracker;
  children: ReactNode;
}

/** Fields that are checked together, apart from those around them. */
export function ValidationGroup({ tracker, children }: Props) {
  const [own] = useState(() => new ValidationTracker());
  const fields = tracker ?? own;
  return (
    <Tracker value={fields}>
      <Arriving value={fields.await}>{children}</Arriving>
    </Tracker>
  );
}
