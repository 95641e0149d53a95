/*
 * Reuses the review step that the invoice update flow defines.
 */
import updating from "../invoice-update-form/invoice-update-form.flow";

export default updating.review;
