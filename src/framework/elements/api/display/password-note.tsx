import { InfoDialog } from "./confirm-dialog";

interface Props {
  /** The words of each kind of document. */
  texts: Record<"passwordNotification" | "passCombination" | "passwordExample", string>;
  /** What else there is to say. */
  text?: string;
  onClose: () => void;
}

/** Says how a downloaded document is opened. */
export const PasswordNote = ({ texts, text, onClose }: Props) => (
  <InfoDialog title={texts.passwordNotification} onClose={onClose}>
    {text && <p>{text}</p>}
    <p>{texts.passCombination}</p>
    <p>{texts.passwordExample}</p>
  </InfoDialog>
);
