/*
 * Supplies the chat screen's heading and its message for unsupported platforms.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bot-client", {
  chatbotHeader: "Vanno",
  notSupported: "Not Supported",
});
