import { nls } from "./mailbox.texts";

/** Asks before messages go. */
export const deletion = {
  own: true,
  label: nls.labels.delete,
  heading: nls.headers.deleteMailsConfirmation,
  final: true,
  yes: nls.buttons.confirm,
  no: nls.buttons.cancel,
};
