import { Anchor } from "@mantine/core";
import { Modal } from "@/framework/elements/api/display/modal";
import { nls } from "@/resources/nls/login-form";

const { validationMsgs: texts } = nls.loginForm;

interface Props {
  /** The user came to pay a merchant, who has to begin anew. */
  paying: boolean;
  onClose: () => void;
}

/** Shows users of the bank that was taken over where they sign in now. */
export default function Migrated({ paying, onClose }: Props) {
  return (
    <Modal title={texts.migratedHeader} onClose={onClose}>
      <p>{paying ? texts.migratedEpiMessage : texts.migratedMessage}</p>
      {!paying && (
        <p>
          <Anchor href={texts.brimoraURL}>{texts.brimoraLogin}</Anchor>
        </p>
      )}
      <p>{texts.migratedNote}</p>
      <p>{texts.migratedNote2}</p>
      <p>{texts.migratedNote3}</p>
    </Modal>
  );
}
