import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls as header } from "@/extensions/resources/nls/header";
import { switchPage } from "@/framework/base-models/page";
import { sessionExpired } from "@/framework/base-models/service-base";
import { Modal } from "@/framework/elements/api/modal";
import { nls } from "@/resources/nls/dashboard";

/** The way back to where the user was. */
const signInAgain = () => switchPage({ module: "login", redirect_url: location.search.slice(1) }, false);

export const SessionExpired = observer(() =>
  sessionExpired.get() ? (
    <Modal title={nls.sessionExpiredHeader} size="sm" onClose={signInAgain}>
      <p>{nls.sessionExpired}</p>
      <Group justify="end">
        <Button onClick={signInAgain} data-autofocus>
          {header.topProfile.labels.login}
        </Button>
      </Group>
    </Modal>
  ) : null,
);
