/*
 * Offers single cheques and ranges; switching between them clears the numbers.
 */
import { chequeDetails } from "./cheque-details";

export default chequeDetails({ ranges: true });
