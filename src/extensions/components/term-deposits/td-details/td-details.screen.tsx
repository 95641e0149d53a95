import details from "@/components/term-deposits/td-details/td-details.screen";
import { nls } from "@/components/term-deposits/td-details/texts";
import { fromAll } from "../all-deposits";

export default fromAll(details, {
  component: "td-details",
  family: "term-deposits",
  moduleURL: "deposit?module=CON&module=ISL",
  downloads: nls.termDepositDetails.download,
});
