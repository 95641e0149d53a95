import { bank } from "@/framework/constants/bank";
import { bundle } from "@/framework/nls";

export const nls = bundle("about", {
  header: "About",
  productShortName: "QUMA",
  productName: "Corvanta",
  version: "Version",
  servicePack: "Service Pack",
  poweredBy: "Powered By",
  poweredByValue: "Veltrane",
  build: "Build",
  copyright: bank.copyright,
});
