import { Anchor } from "@mantine/core";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as login } from "@/resources/nls/login-form";
import { nls } from "./migrated.texts";

interface Props {
  /** True if the user came to pay a merchant. The payment then has to be started again there. */
  paying: boolean;
  onClose: () => void;
}

/** Tells users of a bank that was taken over where to log in now. */
export default function Migrated({ paying, onClose }: Props) {
  return (
    <Modal title={nls.migratedHeader} onClose={onClose}>
      <p>{paying ? nls.migratedEpiMessage : nls.migratedMessage}</p>
      {!paying && (
        <p>
          <Anchor href={nls.brimoraURL}>{nls.brimoraLogin}</Anchor>
        </p>
      )}
      <p>{nls.migratedNote}</p>
      <p>{nls.migratedNote2}</p>
      <p>{login.loginForm.validationMsgs.migratedNote3}</p>
    </Modal>
  );
}
