import { IconAlertTriangle, IconCheck } from "@tabler/icons-react";
import { nls as texts } from "@/resources/nls/form-wizard";
import { nls } from "@/resources/nls/generic";
import styles from "./step-mark.module.css";

interface Props {
  number: number;
  done: boolean;
  /** The user is there: it stands out as what is done does. */
  here?: boolean;
  /** Something is missing that the user may not expect. */
  lacking?: boolean;
}

/** The number of a step, until it's done. */
export const StepMark = ({ number, done, here, lacking }: Props) => (
  <span className={styles.mark} data-filled={done || here || undefined} data-lacking={lacking || undefined}>
    {lacking ? (
      <IconAlertTriangle size={16} aria-label={texts.lacking} />
    ) : done ? (
      <IconCheck size={16} aria-label={nls.common.done} />
    ) : (
      number
    )}
  </span>
);
