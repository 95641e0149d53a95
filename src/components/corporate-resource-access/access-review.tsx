import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type AccessRecord, saveAccess } from "./access";
import { accessRows, headingOf, named, TransactionMapping } from "./access-details";
import { nls } from "./resource-access.texts";
import { fetchSetUp } from "./set-up";

const viewModelOf = ({ params: { data } }: ComponentParams<{ data: AccessRecord }>) => {
  const { partyId, userId, module } = data;
  const setUp = reading(() => fetchSetUp({ partyId, userId, module }, data));
  setUp.read();
  return { setUp, send: () => saveAccess(data) };
};

/** The access that somebody wants to be kept, read from what is sent: maker and approver see the same. */
export const accessReview = screen(viewModelOf, ({ setUp, send }) => (
  <Loaded reading={setUp}>
    {(wanted) => (
      <Review
        transactionName={headingOf(wanted.subject)}
        banner={named(nls.info.review, wanted.subject.module)}
        rows={accessRows(wanted)}
        onConfirm={send}
      >
        <TransactionMapping setUp={wanted} />
      </Review>
    )}
  </Loaded>
));
