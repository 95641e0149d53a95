/*
 * Builds the liabilities step from the shared `holdingsSegment` and its own texts.
 */
import { holdingsSegment } from "../holdings";
import { nls } from "./texts";

export default holdingsSegment("liabilities", nls);
