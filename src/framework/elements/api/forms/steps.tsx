import { IconCheck } from "@tabler/icons-react";
import { useLayoutEffect, useRef } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form-wizard";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./steps.module.css";

interface Props {
  /** A closed one can't be chosen here. */
  steps: readonly { id: string; label: string; closed?: boolean }[];
  current: string;
  done: readonly string[];
  /** The steps can be taken in any order; else only those that are done, and the one after them. */
  free?: boolean;
  onChoose: (id: string) => void;
}

/** The steps of a flow: where the user is, what is done, and the way there. */
export function Steps({ steps, current, done, free, onChoose }: Props) {
  const list = useRef<HTMLOListElement>(null);
  const last = useRef(current);
  // At once: a field in the step that is wrong, or to begin with, takes the focus then.
  useLayoutEffect(() => {
    if (last.current === current) return;
    last.current = current;
    list.current?.querySelector<HTMLElement>("[aria-current]")?.focus(); // the button that led here may be gone
  }, [current]);
  const first = steps.find(({ id }) => !done.includes(id))?.id;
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
              disabled={id !== current && (closed || (!free && id !== first && !done.includes(id)))}
              onClick={() => onChoose(id)}
            >
              <span className={styles.mark}>{done.includes(id) ? <IconCheck size={16} aria-label={generic.common.done} /> : at + 1}</span>
              <span className={styles.label}>{label}</span>
            </button>
          </li>
        ))}
      </ol>
    </nav>
  );
}
