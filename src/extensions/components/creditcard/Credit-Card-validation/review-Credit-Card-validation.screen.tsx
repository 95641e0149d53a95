import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { pendingColumns } from "../registered-cards";
import type { Registered } from "../registrations";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

/** Shows to the approver whose cards are to be paid by standing instruction. */
export default reviewScreen<{ registrations: Registered[] }, object>(({ registrations }) => (
  <Review transactionName={labels.validateCustomers} rows={[]}>
    <Table label={labels.validateCustomers} rows={registrations} columns={pendingColumns} />
  </Review>
));
