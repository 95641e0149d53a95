/*
 * Makes the shared linkage flow available for changing an existing list.
 */
import { linkage } from "../linkage";

export default linkage;
