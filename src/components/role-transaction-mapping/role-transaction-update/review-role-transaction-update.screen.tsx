/*
 * Makes the review screen for a change to an existing role.
 */
import { roleReview, update } from "../role-review";

export default roleReview(...update);
