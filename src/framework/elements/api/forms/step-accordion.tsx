import { Accordion } from "@mantine/core";
import { type ReactNode, useEffect, useRef } from "react";
import { device } from "@/base-models/device";
import { startPageAt } from "@/framework/elements/core/dashboard/scroll";
import styles from "./step-accordion.module.css";
import { StepMark } from "./step-mark";

interface Props {
  steps: readonly { id: string; label: string; content: () => ReactNode }[];
  /** The open one; none is where all are closed. */
  current: string;
  done: readonly string[];
  /** The steps that may be left out: nothing is done there yet, but they hold up no other. */
  optional?: readonly string[];
  /** The steps in which something is missing that the user may not expect. */
  lacking?: readonly string[];
  /** What the first one that holds up the others says while all are closed. */
  next?: string;
  /** The number of the first one, where others came before. */
  from?: number;
  /** The steps can be opened in any order; else only those that are done, and the one after them. */
  free?: boolean;
  onChoose: (id: string) => void;
}

/** The parts of a form below each other, of which each opens once the one before it is done. */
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
    control?.focus(); // the button that led here may be gone
    if (control && current && device.small) startPageAt(control); // what is to be filled in would begin at the lower edge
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
