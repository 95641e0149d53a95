import { Note } from "./question";

interface Props {
  /** The words of each kind of document. */
  texts: Record<"passwordNotification" | "passCombination" | "passwordExample", string>;
  /** What else there is to say. */
  text?: string;
  onClose: () => void;
}

/** Says how a downloaded document is opened. */
export const PasswordNote = ({ texts, text, onClose }: Props) => (
  <Note title={texts.passwordNotification} onClose={onClose}>
    {text && <p>{text}</p>}
    <p>{texts.passCombination}</p>
    <p>{texts.passwordExample}</p>
  </Note>
);
