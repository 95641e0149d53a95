import { IconAlertTriangle, IconCheck } from "@tabler/icons-react";
import { nls as wizardTexts } from "@/resources/nls/form-wizard";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./step-mark.module.css";

interface Props {
  number: number;
  done: boolean;
  /** True if this is the current step, which is highlighted like those that are done. */
  here?: boolean;
  /** True to show a warning sign, as something is missing that the user may not expect. */
  lacking?: boolean;
}

/** Shows the number of a step, or a tick once it's done. */
export const StepMark = ({ number, done, here, lacking }: Props) => (
  <span className={styles.mark} data-filled={done || here || undefined} data-lacking={lacking || undefined}>
    {lacking ? (
      <IconAlertTriangle size={16} aria-label={wizardTexts.lacking} />
    ) : done ? (
      <IconCheck size={16} aria-label={generic.common.done} />
    ) : (
      number
    )}
  </span>
);
