import { useLayoutEffect, useRef } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form-wizard";
import { StepMark } from "./step-mark";
import styles from "./steps.module.css";

interface Step {
  id: string;
  /** It can't be chosen here. */
  closed?: boolean;
}

interface Props {
  steps: readonly (Step & { label: string })[];
  current: string;
  done: readonly string[];
  /** The steps can be taken in any order; else only those that are done, and the one after them. */
  free?: boolean;
  onChoose: (id: string) => void;
}

/** Whether a step can be chosen: any, or only those that are done and the one after them. */
export const canChoose = ({ id, closed }: Step, { steps, done, free }: Pick<Props, "steps" | "done" | "free">): boolean =>
  !closed && (free || done.includes(id) || id === steps.find((step) => !done.includes(step.id))?.id);

/** The steps of a flow: where the user is, what is done, and the way there. */
export function Steps(props: Props) {
  const { steps, current, done, onChoose } = props;
  const list = useRef<HTMLOListElement>(null);
  const last = useRef(current);
  // At once: a field in the step that is wrong, or to begin with, takes the focus then.
  useLayoutEffect(() => {
    if (last.current === current) return;
    last.current = current;
    list.current?.querySelector<HTMLElement>("[aria-current]")?.focus(); // the button that led here may be gone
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
