import { messageProperties } from "../message-properties";
import { propertyScreen } from "../property-editor";
import { nls } from "./texts";

/** All messages are in one category, whichever was chosen. */
export default propertyScreen({
  ...messageProperties({
    path: "info",
    category: "InfoMessagesConfig_en",
    code: ["infoCode", nls.infoCode],
    text: ["infoMessage", nls.infoMessage],
    locale: nls.userLocaleId,
  }),
  filterPlaceholder: nls.infoFilterPlaceholder,
  deleteQuestion: nls.infoDialogLabel,
});
