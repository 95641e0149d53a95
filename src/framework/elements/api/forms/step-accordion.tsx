import { Accordion } from "@mantine/core";
import { type ReactNode, useEffect, useRef } from "react";
import { device } from "@/base-models/device";
import { startPageAt } from "@/framework/elements/core/dashboard/scroll";
import styles from "./step-accordion.module.css";
import { StepMark } from "./step-mark";

interface Props {
  steps: readonly { id: string; label: string; content: () => ReactNode }[];
  /** The ID of the open step. Empty if all are closed. */
  current: string;
  done: readonly string[];
  /** The IDs of steps that can be skipped: they aren't done yet, but later ones can be opened. */
  optional?: readonly string[];
  /** The IDs of steps that are marked because something is missing that the user may not expect. */
  lacking?: readonly string[];
  /** The text next to the first step that still has to be done, while all steps are closed. */
  next?: string;
  /** The number of the first step, if others come before this list. */
  from?: number;
  /** True if the steps can be opened in any order. Otherwise only those that are done or optional can, and the next one. */
  free?: boolean;
  onChoose: (id: string) => void;
}

/** Shows the steps of a form below each other. Each can be opened once the previous one is done. */
export function StepAccordion({ steps, current, done, optional = [], lacking, next, from = 1, free, onChoose }: Props) {
  const passable = [...done, ...optional];
  const first = steps.find(({ id }) => !passable.includes(id))?.id;
  const following = next && !current ? first : undefined;
  const list = useRef<HTMLDivElement>(null);
  const last = useRef(current);
  useEffect(() => {
    const before = last.current;
    if (before === current) return;
    last.current = current;
    const at = steps.findIndex(({ id }) => id === (current || following || before));
    const control = list.current?.querySelectorAll<HTMLElement>("[data-accordion-control]")[at];
    control?.focus(); // the button that had the focus may be gone
    if (control && current && device.small) startPageAt(control); // otherwise the fields would start at the bottom of the screen
  }, [current, following, steps]);
  return (
    <Accordion ref={list} variant="separated" order={2} classNames={styles} value={current || null} onChange={(id) => onChoose(id ?? "")}>
      {steps.map(({ id, label, content }, at) => (
        <Accordion.Item key={id} value={id}>
          <Accordion.Control
            disabled={!free && id !== current && id !== first && !passable.includes(id)}
            icon={<StepMark number={at + from} done={done.includes(id)} here={id === current} lacking={lacking?.includes(id)} />}
          >
            {label}
            {id === following && <span className={styles.next}>{next}</span>}
          </Accordion.Control>
          <Accordion.Panel>{id === current && content()}</Accordion.Panel>
        </Accordion.Item>
      ))}
    </Accordion>
  );
}
