import { nls } from "./mailbox.texts";

/** The button that deletes messages, and its question. */
export const deletion = {
  own: true,
  label: nls.labels.delete,
  heading: nls.headers.deleteMailsConfirmation,
  final: true,
  yes: nls.buttons.confirm,
  no: nls.buttons.cancel,
};
