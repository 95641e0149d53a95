/*
 * Offers the shared `accessExclusion` unchanged as the screen of this folder.
 */
import { accessExclusion } from "../access-exclusion";

export default accessExclusion;
