import { Anchor } from "@mantine/core";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls as login } from "@/resources/nls/login-form";
import { nls } from "./migrated.texts";

interface Props {
  /** The user came to pay a merchant, who has to begin anew. */
  paying: boolean;
  onClose: () => void;
}

/** Shows users of the bank that was taken over where they sign in now. */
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
