/*
 * Exports the access management screen that `accessManagement` builds when given `true`.
 */
import { accessManagement } from "../access-management";

export default accessManagement(true);
