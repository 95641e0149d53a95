/*
 * Makes the shared access review available as the user's review screen.
 */
import { accessReview } from "../access-review";

export default accessReview;
