import { InfoDialog } from "./confirm-dialog";

interface Props {
  /** The texts for this kind of document. */
  texts: Record<"passwordNotification" | "passCombination" | "passwordExample", string>;
  /** An additional text. */
  text?: string;
  onClose: () => void;
}

/** Explains which password opens a downloaded document. */
export const PasswordNote = ({ texts, text, onClose }: Props) => (
  <InfoDialog title={texts.passwordNotification} onClose={onClose}>
    {text && <p>{text}</p>}
    <p>{texts.passCombination}</p>
    <p>{texts.passwordExample}</p>
  </InfoDialog>
);
