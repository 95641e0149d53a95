/*
 * Reviews the deletion that reviewDeletion prepares, under the cancellation heading.
 */
import { modeReview } from "./mode-review";
import { nls } from "./texts";

export default modeReview(nls.otpcancelmode);
