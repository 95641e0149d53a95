import { bundle } from "@/framework/nls";

export const nls = bundle("service-base", {
  noConnection: "The bank can't be reached. Please check your connection.",
  timeout: "The bank has not answered in time.",
  unreadable: "The bank's answer could not be read.",
  failed: "The bank could not do this. Please try again later.",
  unsure: "Please check whether your request went through before you repeat it.",
});
