import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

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
