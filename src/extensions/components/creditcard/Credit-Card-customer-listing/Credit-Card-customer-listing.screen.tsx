/*
 * Configures the shared registration report to find, download and tabulate customers.
 */
import { customerColumns, downloadCustomers, fetchCustomers } from "../registered-cards";
import { registrationReport } from "../registration-report";
import { nls } from "../registrations.texts";

export default registrationReport({
  heading: nls.creditcard.customerListing,
  find: fetchCustomers,
  download: downloadCustomers,
  columns: customerColumns,
});
