import { bundle } from "@/framework/nls";

export const nls = bundle("bot-client", {
  chatbotHeader: "Vanno",
  notSupported: "Not Supported",
});
