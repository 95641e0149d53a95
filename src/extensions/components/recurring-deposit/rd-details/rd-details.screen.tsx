/*
 * Adapts the shared details screen through `fromAll`, with the settings for recurring deposits and
 * the download text for the module RD.
 */
import details from "@/components/recurring-deposit/rd-details/rd-details.screen";
import { nls } from "@/components/recurring-deposit/rd-details/texts";
import { fromAll } from "../../term-deposits/all-deposits";

export default fromAll(details, {
  component: "rd-details",
  family: "recurring-deposit",
  moduleURL: "deposit?module=RD&taskCode=TD_N_RAS_RD",
  recurring: true,
  downloads: { RD: nls.rdDepositDetails.download },
});
