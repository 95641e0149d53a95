/*
 * Builds the assets step from the shared `holdingsSegment` and its own texts.
 */
import { holdingsSegment } from "../holdings";
import { nls } from "./texts";

export default holdingsSegment("assets", nls);
