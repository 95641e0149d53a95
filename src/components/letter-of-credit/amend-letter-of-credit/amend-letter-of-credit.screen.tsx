/*
 * Exports the amendment form without the option for import licenses.
 */
import { amendmentForm } from "./amendment-form";

export default amendmentForm();
