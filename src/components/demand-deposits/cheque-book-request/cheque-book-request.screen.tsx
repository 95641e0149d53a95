/*
 * Creates the cheque book screen with the `base` settings.
 */
import { chequeBookForm } from "./cheque-book-request";
import { base } from "./view-model";

export default chequeBookForm(base);
