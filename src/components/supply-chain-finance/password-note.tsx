import { Note } from "@/framework/elements/api/display/question";
import { nls } from "./view-invoice/texts";

interface Props {
  /** What else there is to say. */
  text?: string;
  onClose: () => void;
}

/** Says how a downloaded document is opened. */
export const PasswordNote = ({ text, onClose }: Props) => (
  <Note title={nls.passwordNotification} onClose={onClose}>
    {text && <p>{text}</p>}
    <p>{nls.passCombination}</p>
    <p>{nls.passwordExample}</p>
  </Note>
);
