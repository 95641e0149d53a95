/*
 * Holds the labels, filter hint and deletion question of the information message screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("information-messages", {
  infoCode: "Info Code",
  infoMessage: "Info Message",
  userLocaleId: "User Locale",
  infoFilterPlaceholder: "Enter Message code",
  infoDialogLabel: "Are you sure you want to delete the Info code?",
});
