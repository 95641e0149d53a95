import { computed } from "mobx";
import { observer } from "mobx-react-lite";
import { pendingCalls } from "@/base-models/service-base";
import styles from "./shell.module.css";

/** Drawn anew when that changes, not with each call. */
const isBankAsked = computed(() => pendingCalls.get() > 0);

/** A thin line that tells that the bank is being asked. It blocks nothing. */
export const Progress = observer(({ opening }: { opening?: boolean }) => (
  <div className={styles.progress} data-busy={opening || isBankAsked.get() || undefined} aria-hidden="true" />
));
