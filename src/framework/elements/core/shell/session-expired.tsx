import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { endReason, sessionExpired } from "@/base-models/service-base";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as look } from "@/framework/elements/core/help-desk-bar/texts";
import { helpDesk, seeOwnScreens } from "@/framework/view-model/help-desk";
import { signInAgain } from "@/framework/view-model/sign-in-again";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";

/** Says why nothing works any more, and leads to the login page, which says it again; the help desk, to its own screens. */
export default observer(() => {
  if (!sessionExpired.get()) return null;
  const isLook = !!helpDesk();
  const reason = endReason.get() || (isLook ? look.ended : nls.sessionExpired);
  const leave = () => (isLook ? seeOwnScreens() : signInAgain(reason));
  return (
    <Modal title={isLook ? look.endedHeader : nls.sessionExpiredHeader} size="sm" onClose={leave}>
      <p>{reason}</p>
      <Group justify="end">
        <Button onClick={leave} data-autofocus>
          {isLook ? header.topProfile.labels.endHelpDesk : header.topProfile.labels.login}
        </Button>
      </Group>
    </Modal>
  );
});
