/*
 * Builds its screen with listGoal, passing true.
 */
import { listGoal } from "../list-goal/list-goal.screen";

export default listGoal(true);
