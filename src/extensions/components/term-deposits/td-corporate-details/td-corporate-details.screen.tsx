/*
 * Passes the shared corporate deposit details to `fromAll`, with a deposit query that names both
 * modules, `CON` and `ISL`.
 */
import details from "@/components/term-deposits/td-corporate-details/td-corporate-details.screen";
import { nls } from "@/components/term-deposits/td-details/texts";
import { fromAll } from "../all-deposits";

export default fromAll(details, {
  component: "td-corporate-details",
  family: "term-deposits",
  moduleURL: "deposit?module=CON&module=ISL",
  taskCode: "TD_I_AD",
  downloads: nls.termDepositDetails.download,
});
