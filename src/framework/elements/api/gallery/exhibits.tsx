import { observable } from "mobx";
import { type ReactNode, useEffect, useState } from "react";
import { field } from "../fields/field";
import type { BindingProps } from "../fields/field-state";
import { ValidationGroup } from "../fields/validation-group";
import { ValidationTracker } from "../fields/validation-tracker";

/** The default export of an `<element>.gallery.tsx`: elements by name, each in its states. */
export type Exhibits = Record<string, Record<string, ReactNode>>;

interface State<T> extends BindingProps<T> {
  disabled?: boolean;
  readOnly?: boolean;
  rule?: () => string;
}

/** Returns a field in each of the states that all fields have. */
export function fieldStates<T>(draw: (state: State<T>) => ReactNode, empty: T, filled: T): Record<string, ReactNode> {
  const keeping = (value: T): BindingProps<T> => field(observable({ value }) as { value: T }, "value");
  return {
    Empty: draw(keeping(empty)),
    Filled: draw(keeping(filled)),
    Wrong: <Checked>{draw({ ...keeping(filled), rule: () => "This is what is wrong with it." })}</Checked>,
    Disabled: draw({ ...keeping(filled), disabled: true }),
    "Read only": draw({ ...keeping(filled), readOnly: true }),
  };
}

/** Fields as they look after an attempt to send them. */
function Checked({ children }: { children: ReactNode }) {
  const [tracker] = useState(() => new ValidationTracker());
  useEffect(() => {
    tracker.checkNow();
    (document.activeElement as HTMLElement).blur();
    scrollTo(0, 0);
  }, [tracker]);
  return <ValidationGroup tracker={tracker}>{children}</ValidationGroup>;
}
