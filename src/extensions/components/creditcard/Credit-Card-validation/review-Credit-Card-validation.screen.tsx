/*
 * Picks the registrations named in a request out of the pending ones and shows them with the same
 * columns as the staff's screen. The request holds only ids, so the details are those that
 * fetchPending returns at the time of the review, and an id that isn't among them adds no row. The
 * review's own rows are empty because the table takes their place.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchPending, pendingColumns } from "../registered-cards";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

/** Shows an approver the registered cards that staff have validated for payment by standing instruction. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: { registrationIds: string[] }; mode?: "approval" }>) => ({
    registrations: reading(async () =>
      (await fetchPending()).filter(({ registrationId }) => data.registrationIds.includes(registrationId)),
    ),
  }),
  ({ registrations }) => (
    <Loaded reading={registrations}>
      {(found) => (
        <Review transactionName={labels.validateCustomers} rows={[]}>
          <Table label={labels.validateCustomers} rows={found} columns={pendingColumns} />
        </Review>
      )}
    </Loaded>
  ),
  { reads: "registrations" },
);
