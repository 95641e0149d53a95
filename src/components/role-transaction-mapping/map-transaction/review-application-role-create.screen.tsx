/*
 * Makes the review screen for a new role from the shared creation settings.
 */
import { creation, roleReview } from "../role-review";

export default roleReview(...creation);
