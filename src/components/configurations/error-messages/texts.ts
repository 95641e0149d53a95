/*
 * Holds the labels, filter hint, deletion question and empty-list text of the error message
 * screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("error-messages", {
  errorCode: "Error Code",
  errorMessage: "Error Message",
  userLocaleId: "User Locale",
  filterPlaceholderForError: "Enter Error Code",
  errorDialogLabel: "Are you sure you want to delete the error code?",
  noErrorMsgFound: "No Error messages found",
});
