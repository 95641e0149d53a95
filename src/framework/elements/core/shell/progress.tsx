import { observer } from "mobx-react-lite";
import { pendingCalls } from "@/base-models/service-base";
import styles from "./shell.module.css";

/** A thin line that tells that the bank is being asked. It blocks nothing. */
export const Progress = observer(({ opening }: { opening?: boolean }) => (
  <div className={styles.progress} data-busy={opening || pendingCalls.get() > 0 || undefined} aria-hidden="true" />
));
