/*
 * Builds the screen for error texts by combining the general message rules with its own labels,
 * filter hint and deletion question.
 */
import { messageProperties } from "../message-properties";
import { propertyScreen } from "../property-editor";
import { nls } from "./texts";

/**
 * No `category` is given, so requests use the one that was opened.
 */
export default propertyScreen({
  ...messageProperties({
    path: "error",
    code: ["errorCode", nls.errorCode],
    text: ["errorMessage", nls.errorMessage],
    locale: nls.userLocaleId,
  }),
  filterPlaceholder: nls.filterPlaceholderForError,
  deleteQuestion: nls.errorDialogLabel,
  nothing: nls.noErrorMsgFound,
});
