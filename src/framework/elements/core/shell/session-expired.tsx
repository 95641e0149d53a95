import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { endReason, sessionExpired } from "@/base-models/service-base";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as look } from "@/framework/elements/core/help-desk-bar/texts";
import { helpDesk } from "@/framework/session/help-desk";
import { giveReason, signInAgain } from "@/framework/session/sign-in-again";
import { isSessionOf } from "@/framework/session/signed-in-user";
import { seeOwnScreens } from "@/framework/session/view-as-customer";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";

/** Says why the session is over. The user is then led to the login page, which repeats the reason, and the help desk to its own screens. */
export default observer(() => {
  const staff = helpDesk()?.staff;
  /**
   * True if only the help desk's view of a customer has ended, false if the employee's own session is over, too. Undefined until that is
   * known.
   */
  const [isLook, setLook] = useState(staff ? undefined : false);
  useEffect(() => {
    if (staff) isSessionOf(staff).then(setLook);
  }, [staff]);
  if (!sessionExpired.get() || isLook === undefined) return null;
  const reason = endReason.get() || (isLook ? look.ended : nls.sessionExpired);
  const leave = () => {
    if (!staff) return signInAgain(reason);
    if (!isLook) giveReason(reason);
    seeOwnScreens();
  };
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
