import { Alert, Button, Group } from "@mantine/core";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { signOut } from "@/framework/session/sign-out";
import { bundle } from "@/resources/bundle";
import { nls as header } from "@/resources/nls/header";
import styles from "./still-signed-in.module.css";

const nls = bundle("still-signed-in", {
  title: "You are still logged in.",
  goOn: "Continue",
});

/**
 * Tells users who have gone back to the login form that they are still logged in. Otherwise the next person at this device could use their
 * session.
 */
export default ({ onHome }: { onHome: () => void }) => (
  <Alert role="status" title={nls.title} className={styles.notice}>
    <Group gap="sm">
      <Button size="compact-md" onClick={onHome}>
        {nls.goOn}
      </Button>
      <CallButton variant="default" size="compact-md" onClick={signOut}>
        {header.topProfile.labels.logout}
      </CallButton>
    </Group>
  </Alert>
);
