import { Progress } from "@mantine/core";
import { IconChevronDown } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { StepMark } from "@/framework/elements/api/forms/step-mark";
import { nls as wizardTexts } from "@/resources/nls/form-wizard";
import type { Journey, Milestone } from "./journey-model";
import styles from "./journey-progress.module.css";
import { nls } from "./product.texts";

/**
 * Shows the steps of the application and the applicant's progress. On small screens, this stays at the top, and the full list opens on
 * demand.
 */
export const JourneyProgress = observer(({ journey }: { journey: Journey }) => {
  const { milestones, at, current } = journey;
  const [open, setOpen] = useState(false);
  const [show] = useCall(async ({ at, key }: Milestone) => {
    await journey.show(at, key);
    setOpen(false);
  });
  const isDone = (milestone: Milestone) => {
    const step = journey.stepAt(milestone);
    return step ? step.done && !step.changed && !(step.outdated && milestone.at > at) : milestone.at < at;
  };
  // If all sections of the page are closed, the position is the next section to fill in or, if there is none, the end of the page.
  const section = current ?? journey.steps.find(({ passed }) => !passed);
  const here = milestones.findLastIndex((milestone) => milestone.at === at && (!section || journey.stepAt(milestone) === section));
  const [before, setBefore] = useState(here);
  if (before !== here) {
    // A list that was opened on a phone must not cover the next step.
    setBefore(here);
    setOpen(false);
  }
  const place = format(wizardTexts.place, { at: here + 1, count: milestones.length });
  const first = milestones.find((milestone) => !isDone(milestone));
  const next = milestones.slice(here + 1).find((milestone) => !isDone(milestone));
  const list = (
    <ol>
      {milestones.map((milestone, index) => (
        <li key={milestone.key}>
          <button
            type="button"
            aria-current={index === here ? "step" : undefined}
            disabled={index !== here && milestone !== first && !isDone(milestone)}
            onClick={() => show(milestone)}
          >
            <StepMark number={index + 1} done={isDone(milestone)} />
            {milestone.heading}
          </button>
        </li>
      ))}
    </ol>
  );
  return (
    <nav aria-label={wizardTexts.steps} className={styles.progress}>
      {device.large ? (
        <p>{place}</p>
      ) : (
        <button type="button" className={styles.here} aria-expanded={open} onClick={() => setOpen(!open)}>
          <span>{place}</span>
          <strong>{milestones[here]?.heading}</strong>
          {next && <span>{format(nls.next, { heading: next.heading })}</span>}
          <IconChevronDown size={20} aria-hidden />
        </button>
      )}
      <Progress value={(100 * milestones.filter(isDone).length) / milestones.length} size="xs" aria-hidden />
      {(open || device.large) && list}
    </nav>
  );
});
