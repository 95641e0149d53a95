import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { endReason, sessionExpired } from "@/base-models/service-base";
import { Modal } from "@/framework/elements/api/display/modal";
import { signInAgain } from "@/framework/view-model/sign-in-again";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";

/** Says why nothing works any more, and leads to the login page, which says it again. */
export default observer(() => {
  if (!sessionExpired.get()) return null;
  const reason = endReason.get() || nls.sessionExpired;
  const leave = () => signInAgain(reason);
  return (
    <Modal title={nls.sessionExpiredHeader} size="sm" onClose={leave}>
      <p>{reason}</p>
      <Group justify="end">
        <Button onClick={leave} data-autofocus>
          {header.topProfile.labels.login}
        </Button>
      </Group>
    </Modal>
  );
});
