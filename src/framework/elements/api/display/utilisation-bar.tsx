import { Progress } from "@mantine/core";
import styles from "./utilisation-bar.module.css";
import type { Amount } from "./value";
import { Shown } from "./value";

interface Props {
  label: string;
  used: Amount | number;
  total: Amount | number;
  /** False where it's no bad news that nearly all is used. */
  warns?: boolean;
}

const figureOf = (value: Amount | number) => (typeof value === "number" ? value : value.amount);

/** Nearly all of it is used. */
const nearlyAll = 90;

/** How much of a limit is used. */
export function UtilisationBar({ label, used, total, warns = true }: Props) {
  const share = figureOf(total) > 0 ? Math.min(100, (100 * figureOf(used)) / figureOf(total)) : 100;
  return (
    <div className={styles.bar}>
      <span>{label}</span>
      <span>
        <Shown value={used} /> / <Shown value={total} />
      </span>
      <Progress.Root>
        <Progress.Section value={share} color={warns && share >= nearlyAll ? "red" : undefined} aria-label={label} />
      </Progress.Root>
    </div>
  );
}
