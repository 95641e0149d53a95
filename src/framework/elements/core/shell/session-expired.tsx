import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { messages } from "@/framework/base-models/messages";
import { sessionExpired } from "@/framework/base-models/service-base";
import { Modal } from "@/framework/elements/api/display/modal";
import { signInAgain } from "@/framework/view-model/sign-in-again";
import { nls } from "@/resources/nls/dashboard";
import { nls as header } from "@/resources/nls/header";

/** The last thing that the server has said is why the session has ended. */
const leave = () => signInAgain(messages.at(-1)?.detail);

export const SessionExpired = observer(() =>
  sessionExpired.get() ? (
    <Modal title={nls.sessionExpiredHeader} size="sm" onClose={leave}>
      <p>{nls.sessionExpired}</p>
      <Group justify="end">
        <Button onClick={leave} data-autofocus>
          {header.topProfile.labels.login}
        </Button>
      </Group>
    </Modal>
  ) : null,
);
