import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls as header } from "@/extensions/resources/nls/header";
import { endReason, sessionExpired } from "@/framework/base-models/service-base";
import { Modal } from "@/framework/elements/api/modal";
import { signInAgain } from "@/framework/view-model/sign-in-again";
import { nls } from "@/resources/nls/dashboard";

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
