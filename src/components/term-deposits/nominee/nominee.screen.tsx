import { screenOf } from "@/framework/screen";
import type { Opening } from "../td-open/opening";

/** Whether a nominee can be named with a new deposit is up to the market. */
export default screenOf((_: Opening) => null);
