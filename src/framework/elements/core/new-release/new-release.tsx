import { UnstyledButton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { outdated } from "@/framework/release";
import { bundle } from "@/resources/bundle";
import styles from "../offline-notification/offline-notification.module.css";

const nls = bundle("new-release", {
  message: "A new version of this app is available. When you're ready, reload the page to see everything.",
  reload: "Reload",
});

/** Offers to reload the page once the server has another release. The user decides when, as they may be filling in a form. */
export const NewRelease = observer(() =>
  outdated.get() ? (
    <div role="alert" className={styles.place}>
      <p className={styles.full}>
        {nls.message}
        <UnstyledButton onClick={() => location.reload()} className={styles.dismiss}>
          {nls.reload}
        </UnstyledButton>
      </p>
    </div>
  ) : null,
);
