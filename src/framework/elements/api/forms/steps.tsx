import { useLayoutEffect, useRef } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form-wizard";
import { StepMark } from "./step-mark";
import styles from "./steps.module.css";

interface Step {
  id: string;
  /** True if the step can't be chosen here. */
  closed?: boolean;
}

interface Props {
  steps: readonly (Step & { label: string })[];
  current: string;
  done: readonly string[];
  /** True if the steps can be chosen in any order. Otherwise only those that are done can, and the next one. */
  free?: boolean;
  onChoose: (id: string) => void;
}

/** Returns true if a step can be chosen: with `free` any, otherwise only those that are done and the next one. A closed step never can. */
export const canChoose = ({ id, closed }: Step, { steps, done, free }: Pick<Props, "steps" | "done" | "free">): boolean =>
  !closed && (free || done.includes(id) || id === steps.find((step) => !done.includes(step.id))?.id);

/** Shows the steps of a form: the current one, and those that are done. The user can choose one. */
export function Steps(props: Props) {
  const { steps, current, done, onChoose } = props;
  const list = useRef<HTMLOListElement>(null);
  const last = useRef(current);
  // In a layout effect, so that a field in the new step can take the focus afterwards: the first one, or one with an error.
  useLayoutEffect(() => {
    if (last.current === current) return;
    last.current = current;
    list.current?.querySelector<HTMLElement>("[aria-current]")?.focus(); // the button that had the focus may be gone
  }, [current]);
  const place = format(nls.place, { at: steps.findIndex(({ id }) => id === current) + 1, count: steps.length });
  return (
    <nav aria-label={nls.steps} className={styles.steps}>
      <p>{place}</p>
      <ol ref={list}>
        {steps.map(({ id, label, closed }, at) => (
          <li key={id} data-done={done.includes(id) || undefined}>
            <button
              type="button"
              aria-current={id === current ? "step" : undefined}
              title={id === current ? undefined : format(nls.jump, { stage: label })}
              disabled={id !== current && !canChoose({ id, closed }, props)}
              onClick={() => onChoose(id)}
            >
              <StepMark number={at + 1} done={done.includes(id)} here={id === current} />
              <span className={styles.label}>{label}</span>
            </button>
          </li>
        ))}
      </ol>
    </nav>
  );
}
