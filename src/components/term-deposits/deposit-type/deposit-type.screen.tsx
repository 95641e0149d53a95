import { screenOf } from "@/framework/screen";
import type { Opening } from "../td-open/opening";

/** The product has deposits of one type only. Markets ask which. */
export default screenOf((_: Opening) => null);
