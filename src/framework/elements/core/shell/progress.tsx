import { computed } from "mobx";
import { observer } from "mobx-react-lite";
import { pendingCalls } from "@/base-models/service-base";
import styles from "./shell.module.css";

/** True while the bank is being asked. The line is rendered only when this changes, not with each call. */
const isBankAsked = computed(() => pendingCalls.get() > 0);

/** Shows a thin line while the bank is being asked. The page can still be used. */
export const Progress = observer(({ opening }: { opening?: boolean }) => (
  <div className={styles.progress} data-busy={opening || isBankAsked.get() || undefined} aria-hidden="true" />
));
